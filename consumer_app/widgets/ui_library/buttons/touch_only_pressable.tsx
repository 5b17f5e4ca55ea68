import { Pressable } from 'react-native';
import type { PressableProps } from 'react-native';

/**
 * A touch area around other buttons, such as a card. Hidden from screen readers, which otherwise couldn't reach the
 * buttons inside, and skipped by the Tab key. One of those buttons must do the same as this area.
 */
export const TouchOnlyPressable = (props: PressableProps) => (
  <Pressable {...props} accessible={false} importantForAccessibility="no" tabIndex={-1} />
);

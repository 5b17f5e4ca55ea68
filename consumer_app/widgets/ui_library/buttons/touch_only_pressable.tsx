import { Pressable } from 'react-native';
import type { PressableProps } from 'react-native';

/**
 * Makes a card tappable that contains other buttons. Screen readers and the Tab key skip the card and go to these
 * buttons. So one of them must do the same as a tap on the card.
 */
export const TouchOnlyPressable = (props: PressableProps) => (
  <Pressable {...props} accessible={false} importantForAccessibility="no" tabIndex={-1} />
);

import { Pressable } from 'react-native';
import type { PressableProps } from 'react-native';

/**
 * Around something with buttons of its own. A button there would hide those from screen readers: so only fingers
 * reach this one, and one of those in it does the same.
 */
export const TouchOnlyPressable = (props: PressableProps) => (
  <Pressable {...props} accessible={false} importantForAccessibility="no" tabIndex={-1} />
);

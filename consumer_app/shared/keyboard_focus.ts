import { Platform } from 'react-native';
import type { FocusEvent } from 'react-native';

/**
 * True if the customer has moved the focus by keyboard, or to a text field. False if they have clicked a button or
 * link. Always true on phones, where a tap on a button doesn't move the focus.
 */
export const isByKeyboard = ({ target }: FocusEvent): boolean =>
  Platform.OS !== 'web' || (target as unknown as HTMLElement).matches(':focus-visible');

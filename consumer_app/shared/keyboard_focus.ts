import { Platform } from 'react-native';
import type { FocusEvent } from 'react-native';

/**
 * True if the customer has moved the focus by keyboard, or to a text field. False if a click has moved it to a button
 * or link. That only happens in browsers, so the result is always true on phones.
 */
export const isByKeyboard = ({ target }: FocusEvent): boolean =>
  Platform.OS !== 'web' || (target as unknown as HTMLElement).matches(':focus-visible');

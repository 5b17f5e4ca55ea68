import { Platform } from 'react-native';
import type { FocusEvent } from 'react-native';

/** True if the focus was moved by keyboard. In browsers, a tap or click moves the focus, too. */
export const isByKeyboard = ({ target }: FocusEvent): boolean =>
  Platform.OS !== 'web' || (target as unknown as HTMLElement).matches(':focus-visible');

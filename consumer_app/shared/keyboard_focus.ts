import { Platform } from 'react-native';
import type { FocusEvent } from 'react-native';

/**
 * True if the customer has moved the focus by keyboard. Always true on phones: only browsers also move the focus on a
 * tap or click.
 */
export const isByKeyboard = ({ target }: FocusEvent): boolean =>
  Platform.OS !== 'web' || (target as unknown as HTMLElement).matches(':focus-visible');

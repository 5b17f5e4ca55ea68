import { Platform } from 'react-native';
import type { FocusEvent } from 'react-native';

/** In browsers a tap brings the focus along, too. */
export const isByKeyboard = ({ target }: FocusEvent): boolean =>
  Platform.OS !== 'web' || (target as unknown as HTMLElement).matches(':focus-visible');

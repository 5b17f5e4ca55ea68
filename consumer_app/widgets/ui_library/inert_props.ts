import { Platform } from 'react-native';

/**
 * Props for a view that stays on the screen, but can't be used. If `isOut` is true, the view ignores touches and screen
 * readers, and in browsers also the keyboard.
 */
export const inertProps = (isOut: boolean) =>
  Platform.OS === 'web'
    ? ({ inert: isOut } as object)
    : ({ 'aria-hidden': isOut, pointerEvents: isOut ? 'none' : 'auto' } as const);

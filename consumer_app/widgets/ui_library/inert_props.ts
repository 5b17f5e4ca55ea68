import { Platform } from 'react-native';

/** An inert view stays on the screen, but ignores touches and screen readers, and in browsers also the keyboard. */
export const inertProps = (isInert: boolean) =>
  Platform.OS === 'web'
    ? ({ inert: isInert } as object)
    : ({ 'aria-hidden': isInert, pointerEvents: isInert ? 'none' : 'auto' } as const);

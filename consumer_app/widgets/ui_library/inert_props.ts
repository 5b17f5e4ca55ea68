import { Platform } from 'react-native';

/**
 * Props for a view that stays on the screen, but can't be used: it ignores touches, the keyboard and screen readers.
 */
export const inertProps = (isOut: boolean) =>
  Platform.OS === 'web'
    ? ({ inert: isOut } as object)
    : ({ 'aria-hidden': isOut, pointerEvents: isOut ? 'none' : 'auto' } as const);

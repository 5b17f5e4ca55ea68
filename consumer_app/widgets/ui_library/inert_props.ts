import { Platform } from 'react-native';

/** For a view that stays on the screen while nobody may use it, neither by finger or key nor by screen reader. */
export const inertProps = (isOut: boolean) =>
  Platform.OS === 'web'
    ? ({ inert: isOut } as object)
    : ({ 'aria-hidden': isOut, pointerEvents: isOut ? 'none' : 'auto' } as const);

import { isWithinLast } from './is_within_last';

/** The longest time between the two taps of a double tap, in milliseconds. */
export const doubleTapWindow = 500;

/**
 * Returns a function to call on each tap. It returns false for the second tap of a double tap. Use this if the tap
 * doesn't change the screen at once, such as on a button that opens the mail app. For taps that change the screen,
 * `DoubleTapGuard` is enough.
 */
export function createDoubleTapFilter(): () => boolean {
  let lastTap: number | undefined;
  return () => {
    const isFirst = !isWithinLast(doubleTapWindow, lastTap);
    if (isFirst) lastTap = Date.now();
    return isFirst;
  };
}

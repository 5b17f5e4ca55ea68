import { isWithinLast } from './is_within_last';

/** The longest time between the two taps of a double tap, in milliseconds. */
export const doubleTapWindow = 500;

/**
 * Returns a filter for taps. Call the filter on each tap: it returns false for the second tap of a double tap. Use it
 * if the screen doesn't change at once, such as for a button that opens the mail app. Otherwise `DoubleTapGuard` is
 * enough.
 */
export function createDoubleTapFilter(): () => boolean {
  let lastTap: number | undefined;
  return () => {
    const isFirst = !isWithinLast(doubleTapWindow, lastTap);
    if (isFirst) lastTap = Date.now();
    return isFirst;
  };
}

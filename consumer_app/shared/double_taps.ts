import { isWithinLast } from './is_within_last';

/** The second tap of two comes within it, also while a page still slides out of the way. */
export const doubleTapWindow = 500;

/**
 * Answers true for the first of two quick taps only. For what the app does not see happen, such as a mail that the
 * device begins. What changes on its own screen is the business of `DoubleTapGuard`.
 */
export function createDoubleTapFilter(): () => boolean {
  let latest: number | undefined;
  return () => {
    const isFirst = !isWithinLast(doubleTapWindow, latest);
    if (isFirst) latest = Date.now();
    return isFirst;
  };
}

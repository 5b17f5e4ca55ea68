import { wasWithin } from './was_within';

/** The second tap of two comes within it, also while a page still slides out of the way. */
export const tappingTime = 500;

/**
 * Answers true for the first of two quick taps only. For what the app does not see happen, such as a mail that the
 * device begins. What changes on its own screen is the business of `SecondTapCatcher`.
 */
export function firstOfQuickTaps(): () => boolean {
  let latest: number | undefined;
  return () => {
    const isFirst = !wasWithin(tappingTime, latest);
    if (isFirst) latest = Date.now();
    return isFirst;
  };
}

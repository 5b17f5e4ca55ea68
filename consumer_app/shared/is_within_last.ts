/**
 * Whether a moment lies less than so many milliseconds back. One in the future does not: the phone's clock has been set
 * back since, and may take hours to come to it again.
 */
export function isWithinLast(duration: number, moment = -Infinity): boolean {
  const age = Date.now() - moment;
  return age >= 0 && age < duration;
}

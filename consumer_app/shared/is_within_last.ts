/**
 * True if `moment` is less than `duration` milliseconds ago. False if it is in the future, which happens when the
 * phone's clock was set back.
 */
export function isWithinLast(duration: number, moment = -Infinity): boolean {
  const age = Date.now() - moment;
  return age >= 0 && age < duration;
}

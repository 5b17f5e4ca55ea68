const minPause = 1_000;
const maxPause = 8_000;

/**
 * Calls `poll` until it returns a value, or until `timeLeft` milliseconds are over. Pauses between two calls, first for
 * 1 s, later for up to 8 s. `isLast` is true for the last call, at the end of the time limit.
 */
export async function pollUntil<T>(
  timeLeft: number,
  poll: (isLast: boolean) => Promise<T | undefined>,
): Promise<T | undefined> {
  // Unlike `Date.now()`, `performance.now()` doesn't change when the phone's clock is set.
  const end = performance.now() + timeLeft;
  for (let pause = minPause; ; pause = Math.min(pause * 2, maxPause)) {
    const isLast = performance.now() >= end;
    const result = await poll(isLast);
    if (result !== undefined || isLast) return result;
    const delay = Math.max(0, Math.min(pause, end - performance.now()));
    await new Promise((resolve) => setTimeout(resolve, delay));
  }
}

/**
 * Returns how many milliseconds of a time limit are left. `since` is the value of `Date.now()` when the time limit
 * began. Never returns more than `limit`, even if the phone's clock was set back.
 */
export const timeLeftOf = (limit: number, since: number): number =>
  Math.min(since + limit - Date.now(), limit);

const shortestPause = 1_000;
const longestPause = 8_000;

/**
 * Asks for something again, more and more seldom, until it is known. The last time comes when all the time has
 * passed, so `isLast` says that what is not there now will not come any more.
 */
export async function pollUntil<T>(
  timeLeft: number,
  ask: (isLast: boolean) => Promise<T | undefined>,
): Promise<T | undefined> {
  // The phone's clock can be set back meanwhile.
  const end = performance.now() + timeLeft;
  for (let pause = shortestPause; ; pause = Math.min(pause * 2, longestPause)) {
    const isLast = performance.now() >= end;
    const answer = await ask(isLast);
    if (answer !== undefined || isLast) return answer;
    const time = Math.max(0, Math.min(pause, end - performance.now()));
    await new Promise((resolve) => setTimeout(resolve, time));
  }
}

/** How much of the limit is left. A clock that was set back since must not prolong it. */
export const timeLeftOf = (limit: number, since: number): number =>
  Math.min(since + limit - Date.now(), limit);

const minPause = 1_000;
const maxPause = 8_000;

/**
 * Calls `ask` until it returns a value. The pauses grow from 1 s to 8 s. The last call, with `isLast`, comes after
 * `timeLeft` milliseconds: whatever hasn't arrived by then never will.
 */
export async function pollUntil<T>(
  timeLeft: number,
  ask: (isLast: boolean) => Promise<T | undefined>,
): Promise<T | undefined> {
  // Unlike `Date.now()`, this can't jump when the phone's clock is set.
  const end = performance.now() + timeLeft;
  for (let pause = minPause; ; pause = Math.min(pause * 2, maxPause)) {
    const isLast = performance.now() >= end;
    const answer = await ask(isLast);
    if (answer !== undefined || isLast) return answer;
    const time = Math.max(0, Math.min(pause, end - performance.now()));
    await new Promise((resolve) => setTimeout(resolve, time));
  }
}

/**
 * Returns how much of the time limit is left since `since`. Never more than the limit, even if the phone's clock was
 * set back.
 */
export const timeLeftOf = (limit: number, since: number): number =>
  Math.min(since + limit - Date.now(), limit);

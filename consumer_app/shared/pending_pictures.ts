import { useEffect } from 'react';

const pending = new Set<object>();
const resolvers: (() => void)[] = [];

/** Call this in a view that shows a picture. While `isPending` is true, `waitForPictures` waits for the picture. */
export function usePendingPicture(isPending: boolean): void {
  useEffect(() => {
    if (!isPending) return;
    const picture = {};
    pending.add(picture);
    return () => {
      pending.delete(picture);
      if (pending.size > 0) return;
      for (const resolve of resolvers.splice(0)) resolve();
    };
  }, [isPending]);
}

/**
 * Resolves when the last picture that is loading has finished. If no picture is loading, waits for the next ones, so
 * the promise may never resolve on a page without pictures.
 */
export const waitForPictures = (): Promise<void> =>
  new Promise((resolve) => resolvers.push(resolve));

/** The time limit of `waitForPagePaint` in milliseconds, for pages without pictures or with slow ones. */
const longestWait = 3_000;

/**
 * Like `waitForPictures`, but resolves after 3 s at the latest. Use this to delay less important work until the page is
 * shown.
 */
export const waitForPagePaint = (): Promise<void> =>
  Promise.race([
    waitForPictures(),
    new Promise<void>((resolve) => setTimeout(resolve, longestWait)),
  ]);

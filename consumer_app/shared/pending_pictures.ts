import { useEffect } from 'react';

const pending = new Set<object>();
const waiting: (() => void)[] = [];

/** Registers a picture while it is loading. `waitForPictures` waits for it. */
export function usePendingPicture(isPending: boolean): void {
  useEffect(() => {
    if (!isPending) return;
    const picture = {};
    pending.add(picture);
    return () => {
      pending.delete(picture);
      if (pending.size > 0) return;
      for (const resolve of waiting.splice(0)) resolve();
    };
  }, [isPending]);
}

/**
 * Resolves when the last loading picture has loaded or failed. Call this while a page opens: without a loading picture,
 * the promise never resolves.
 */
export const waitForPictures = (): Promise<void> => new Promise((resolve) => waiting.push(resolve));

/** Limits the wait for a page without pictures, or with pictures that load slowly. */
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

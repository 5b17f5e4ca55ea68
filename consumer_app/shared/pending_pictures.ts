import { useEffect } from 'react';

const pending = new Set<object>();
const waiting: (() => void)[] = [];

/** Registers a picture as loading, for `waitForPictures`. */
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
 * Resolves as soon as no picture is loading any more. Call this while a page opens. On a page without pictures, the
 * promise doesn't resolve.
 */
export const waitForPictures = (): Promise<void> => new Promise((resolve) => waiting.push(resolve));

/** In milliseconds. Ends the wait on pages without pictures, or with pictures that load slowly. */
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

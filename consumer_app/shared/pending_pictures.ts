import { useEffect } from 'react';

const pending = new Set<object>();
const waiting: (() => void)[] = [];

/** Counts a picture for as long as the customer waits for it. */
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

/** Resolves once a page that is just opening shows all its pictures. */
export const waitForPictures = (): Promise<void> => new Promise((resolve) => waiting.push(resolve));

/** For a page that shows no pictures, or waits for them in vain. */
const longestWait = 3_000;

/** The same, but never for long: for what may come a little later than the page itself. */
export const waitForPagePaint = (): Promise<void> =>
  Promise.race([
    waitForPictures(),
    new Promise<void>((resolve) => setTimeout(resolve, longestWait)),
  ]);

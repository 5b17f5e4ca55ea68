import { useEffect } from 'react';

const underway = new Set<object>();
const waiting: (() => void)[] = [];

/** Counts a picture for as long as the customer waits for it. */
export function usePictureUnderway(isUnderway: boolean): void {
  useEffect(() => {
    if (!isUnderway) return;
    const picture = {};
    underway.add(picture);
    return () => {
      underway.delete(picture);
      if (underway.size > 0) return;
      for (const resolve of waiting.splice(0)) resolve();
    };
  }, [isUnderway]);
}

/** Resolves once a page that is just opening shows all its pictures. */
export const picturesHaveArrived = (): Promise<void> =>
  new Promise((resolve) => waiting.push(resolve));

/** For a page that shows no pictures, or waits for them in vain. */
const longestWait = 3_000;

/** The same, but never for long: for what may come a little later than the page itself. */
export const pageIsPainted = (): Promise<void> =>
  Promise.race([
    picturesHaveArrived(),
    new Promise<void>((resolve) => setTimeout(resolve, longestWait)),
  ]);

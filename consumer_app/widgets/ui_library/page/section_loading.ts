import { createContext, useContext, useLayoutEffect, useState } from 'react';

/** Runs when content is on its way, and gives what is to run once it has come. */
export const SectionLoadingContext = createContext<() => () => void>(() => () => {});

const longestWait = 10_000;

/**
 * Whether a section still waits for its first content. Until then the page makes nothing below it, where the
 * content would push down what somebody reads. What takes too long is no longer waited for.
 */
export function useSectionLoading(isInFlight: boolean): boolean {
  const [isOver, setIsOver] = useState(false);
  const announce = useContext(SectionLoadingContext);
  if (!isInFlight && !isOver) setIsOver(true);
  const isWaiting = isInFlight && !isOver;
  useLayoutEffect(() => {
    if (!isWaiting) return;
    const end = announce();
    const timer = setTimeout(() => setIsOver(true), longestWait);
    return () => {
      clearTimeout(timer);
      end();
    };
  }, [announce, isWaiting]);
  return isWaiting;
}

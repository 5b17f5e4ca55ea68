import { createContext, useContext, useLayoutEffect, useState } from 'react';

/**
 * Provides the function that a section calls when it starts to load its first content. It returns a function to call
 * when the section has finished.
 */
export const SectionLoadingContext = createContext<() => () => void>(() => () => {});

const longestWait = 10_000;

/**
 * Returns true while a section loads its first content, but for 10 s at most. `LazySections` waits for it before it
 * adds the next section, to prevent a layout shift.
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

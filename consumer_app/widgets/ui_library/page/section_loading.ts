import { createContext, useContext, useLayoutEffect, useState } from 'react';

/**
 * Provides the function that a section calls when it starts to load its first content. The function returns a callback,
 * which the section calls when the loading has ended.
 */
export const SectionLoadingContext = createContext<() => () => void>(() => () => {});

const longestWait = 10_000;

/**
 * Returns true while a section loads its first content, but for 10 s at most. While this is true, `LazySections`
 * doesn't render the next section, to prevent a layout shift.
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

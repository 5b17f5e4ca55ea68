import { createContext, useContext, useLayoutEffect, useState } from 'react';

/** Called when a section starts to load its content. Returns a function to call when that has ended. */
export const SectionLoadingContext = createContext<() => () => void>(() => () => {});

const longestWait = 10_000;

/**
 * Returns true while a section loads its first content, for 10 s at most. Meanwhile, `LazySections` adds no further
 * sections, to prevent a layout shift.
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

import { createContext, useContext, useLayoutEffect, useState } from 'react';

/**
 * Provides the function that a section calls when it starts to load its first content. The function returns a callback,
 * which the section calls when the loading has ended.
 */
export const SectionLoadingContext = createContext<() => () => void>(() => () => {});

const maxWaitTime = 10_000;

/**
 * Returns true while a section loads its first content, but for 10 s at most. While this is true, `LazySections`
 * doesn't render the next section, to prevent a layout shift.
 */
export function useSectionLoading(isLoading: boolean): boolean {
  const [hasEnded, setHasEnded] = useState(false);
  const reportLoading = useContext(SectionLoadingContext);
  if (!isLoading && !hasEnded) setHasEnded(true);
  const isWaiting = isLoading && !hasEnded;
  useLayoutEffect(() => {
    if (!isWaiting) return;
    const reportLoaded = reportLoading();
    const timer = setTimeout(() => setHasEnded(true), maxWaitTime);
    return () => {
      clearTimeout(timer);
      reportLoaded();
    };
  }, [reportLoading, isWaiting]);
  return isWaiting;
}

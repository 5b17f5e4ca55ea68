import { useCallback, useEffect, useRef } from 'react';
import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Animated, ViewInstance } from 'react-native';
import { RevealContext } from './section_expansion_tile';

/** When a section is opened in the lower half of the screen, scrolls it up to the middle. */
export function RevealOnExpand({
  offset,
  scrollTo,
  children,
}: {
  offset: Animated.Value;
  scrollTo: (offset: number) => void;
  children: ReactNode;
}) {
  const screenHeight = useWindowDimensions().height;
  const scrolled = useRef(0);
  useEffect(() => {
    const id = offset.addListener(({ value }) => {
      scrolled.current = value;
    });
    return () => offset.removeListener(id);
  }, [offset]);
  const reveal = useCallback(
    (section: ViewInstance) =>
      section.measureInWindow((_x, y) => {
        const distanceBelowMiddle = y - screenHeight / 2;
        if (distanceBelowMiddle > 0) scrollTo(scrolled.current + distanceBelowMiddle);
      }),
    [screenHeight, scrollTo],
  );
  return <RevealContext value={reveal}>{children}</RevealContext>;
}

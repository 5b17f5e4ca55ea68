import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { View, useWindowDimensions } from 'react-native';
import type { Animated } from 'react-native';
import { afterFrame } from '../../../shared/after_frame';
import { SectionLoadingContext } from './section_loading';

/**
 * Makes a page's sections when they come near the screen. From then on they stay, with all that they hold. It
 * stands in the page's scroll view itself, where it can tell how far down it is.
 */
export function LazySections({
  offset,
  first = 6,
  screensAhead = 2,
  children,
}: {
  offset: Animated.Value;
  /** How many there are at once, so that nothing on the first screen comes a few frames late. */
  first?: number;
  /** How far from the top of the screen a section is made. */
  screensAhead?: number;
  children: readonly ReactNode[];
}) {
  const screenHeight = useWindowDimensions().height;
  const [made, setMade] = useState(first);
  const place = useRef({ scrolled: 0, end: 0 });
  const awaited = useRef(0);
  const total = children.length;

  const last = useRef(first);
  useLayoutEffect(() => {
    last.current = made;
  }, [made]);

  // However often it is called, one section follows another, and says first whether it waits for content.
  const makeNext = useCallback(() => {
    const { scrolled, end } = place.current;
    const isNear = end - scrolled < screensAhead * screenHeight;
    if (isNear && awaited.current === 0)
      setMade(Math.max(first, Math.min(last.current + 1, total)));
  }, [first, screenHeight, screensAhead, total]);

  const waitForContent = useCallback(() => {
    awaited.current += 1;
    return () => {
      awaited.current -= 1;
      afterFrame(makeNext);
    };
  }, [makeNext]);

  useEffect(() => afterFrame(makeNext), [made, makeNext]);
  useEffect(() => {
    const id = offset.addListener(({ value }) => {
      place.current.scrolled = value;
      makeNext();
    });
    return () => offset.removeListener(id);
  }, [offset, makeNext]);

  return (
    <View
      onLayout={(event) => {
        const { y, height } = event.nativeEvent.layout;
        place.current.end = y + height;
        // A section that was closed brings the next ones near.
        afterFrame(makeNext);
      }}
    >
      <SectionLoadingContext value={waitForContent}>
        {children.slice(0, made)}
      </SectionLoadingContext>
    </View>
  );
}

import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { View, useWindowDimensions } from 'react-native';
import type { Animated } from 'react-native';
import { afterFrame } from '../../../shared/after_frame';
import { SectionLoadingContext } from './section_loading';

/**
 * Renders a page's sections when they come near the screen, and keeps them mounted from then on. Must be a direct child
 * of the page's scroll view, to know its own position.
 */
export function LazySections({
  offset,
  first = 6,
  screensAhead = 2,
  children,
}: {
  offset: Animated.Value;
  /** The number of sections rendered immediately. Choose enough to fill the first screen. */
  first?: number;
  /** Renders a section when it is less than this many screen heights below the top of the screen. */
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

  // Renders the next section if it is near the screen, and no section is loading. Adds only one section per render: the
  // new section must first report whether it is loading.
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
        // If a section was collapsed, the section below it may now be near the screen.
        afterFrame(makeNext);
      }}
    >
      <SectionLoadingContext value={waitForContent}>
        {children.slice(0, made)}
      </SectionLoadingContext>
    </View>
  );
}

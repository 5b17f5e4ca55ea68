import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { View, useWindowDimensions } from 'react-native';
import type { Animated } from 'react-native';
import { afterFrame } from '../../../shared/after_frame';
import { SectionLoadingContext } from './section_loading';

/**
 * Renders a page's sections when they come near the screen, and keeps them mounted from then on. Must be a direct child
 * of the page's scroll view, or of a view that begins at its top, to know its own position.
 */
export function LazySections({
  offset,
  initialCount = 6,
  screensAhead = 2,
  children,
}: {
  offset: Animated.Value;
  /** The number of sections rendered immediately. Choose enough to fill the first screen. */
  initialCount?: number;
  /** Renders a section when it is less than this many screen heights below the top of the screen. */
  screensAhead?: number;
  children: readonly ReactNode[];
}) {
  const screenHeight = useWindowDimensions().height;
  const [renderedCount, setRenderedCount] = useState(initialCount);
  const position = useRef({ scrolled: 0, end: 0 });
  const loadingCount = useRef(0);
  const total = children.length;

  const latestCount = useRef(initialCount);
  useLayoutEffect(() => {
    latestCount.current = renderedCount;
  }, [renderedCount]);

  // Renders the next section if it is near the screen, and no section is loading. Adds only one section per render: the
  // new section must first report whether it is loading.
  const renderNext = useCallback(() => {
    const { scrolled, end } = position.current;
    const isNear = end - scrolled < screensAhead * screenHeight;
    if (isNear && loadingCount.current === 0)
      setRenderedCount(Math.max(initialCount, Math.min(latestCount.current + 1, total)));
  }, [initialCount, screenHeight, screensAhead, total]);

  const reportLoading = useCallback(() => {
    loadingCount.current += 1;
    return () => {
      loadingCount.current -= 1;
      afterFrame(renderNext);
    };
  }, [renderNext]);

  useEffect(() => afterFrame(renderNext), [renderedCount, renderNext]);
  useEffect(() => {
    const id = offset.addListener(({ value }) => {
      position.current.scrolled = value;
      renderNext();
    });
    return () => offset.removeListener(id);
  }, [offset, renderNext]);

  return (
    <View
      onLayout={(event) => {
        const { y, height } = event.nativeEvent.layout;
        position.current.end = y + height;
        // If a section was collapsed, the section below it may now be near the screen.
        afterFrame(renderNext);
      }}
    >
      <SectionLoadingContext value={reportLoading}>
        {children.slice(0, renderedCount)}
      </SectionLoadingContext>
    </View>
  );
}

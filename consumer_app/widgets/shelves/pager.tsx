import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ComponentRef, ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { FocusEvent, ScrollViewProps } from 'react-native';
import { isByKeyboard } from '../../shared/keyboard_focus';
import { useCurrentPage } from '../../shared/shelf_controller';
import type { ShelfController } from '../../shared/shelf_controller';
import { useReducedMotion } from '../ui_library/motion/motion';
import { inertProps } from '../ui_library/inert_props';

/** Pages side by side, with the current one in the middle. Only renders the pages around it. */
export function Pager({
  controller,
  count,
  pageShare = 1,
  renderedPerSide = 2,
  isPicker = false,
  renderPage,
  ...rest
}: {
  controller: ShelfController;
  count: number;
  /** The share of the row's width that each page takes up. */
  pageShare?: number;
  /** The number of pages rendered on each side of the current one. */
  renderedPerSide?: number;
  /**
   * Set if a button outside the row picks the item on the current page. In browsers, the Tab key then skips all other
   * pages, and leads from the current page to that button.
   */
  isPicker?: boolean;
  renderPage: (index: number) => ReactNode;
} & ScrollViewProps) {
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  const isMotionReduced = useReducedMotion();
  const window = useWindowDimensions();
  // Until the row is measured, use the screen's width, so that the first render doesn't have to wait.
  const [measuredWidth, setMeasuredWidth] = useState<number>();
  const width = measuredWidth ?? window.width;
  const pageWidth = width * pageShare;
  /** The number of whole pages visible on each side of the one in the middle. */
  const visiblePerSide = Math.floor((1 / pageShare - 1) / 2 + 0.01);
  const margin = (width - pageWidth) / 2;
  const [initialOffset] = useState(() => ({ x: controller.currentPage * pageWidth, y: 0 }));

  useEffect(
    () =>
      controller.attach((page) => {
        view.current?.scrollTo({ x: page * pageWidth, animated: !isMotionReduced });
      }),
    [controller, isMotionReduced, pageWidth],
  );
  // Scroll to the current page again when the page width changes, such as after the screen was rotated.
  useLayoutEffect(() => {
    const x = Math.round(controller.currentPage) * pageWidth;
    if (x > 0) view.current?.scrollTo({ x, animated: false });
  }, [controller, pageWidth]);

  const current = useCurrentPage(controller, count);
  const first = Math.max(0, current - renderedPerSide);
  const end = Math.min(count, current + renderedPerSide + 1);
  // Shows the whole page that the keyboard has focused. Browsers only scroll until an edge of that page is visible.
  const scrollToFocused = (index: number, event: FocusEvent) => {
    const distance = index - controller.currentPage;
    if (!isByKeyboard(event) || Math.abs(distance) < visiblePerSide + 0.5) return;
    controller.animateToPage(index - Math.sign(distance) * visiblePerSide);
  };
  const pages = Array.from({ length: Math.max(0, end - first) }, (_, index) => first + index);
  return (
    <ScrollView
      {...rest}
      ref={view}
      horizontal
      // Prevents a surrounding row from taking over all swipes on Android.
      nestedScrollEnabled={count > 1}
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      snapToInterval={pageWidth}
      disableIntervalMomentum
      contentOffset={initialOffset}
      scrollEventThrottle={1}
      onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}
      onScroll={({ nativeEvent }) => controller.report(nativeEvent.contentOffset.x / pageWidth)}
      // If there is only one page, places it on the left, below the heading of the row, instead of in the middle.
      contentContainerStyle={{
        paddingLeft: margin - (count === 1 ? visiblePerSide * pageWidth : 0),
        paddingRight: margin,
      }}
      style={styles.row}
    >
      <View style={{ width: first * pageWidth }} />
      {pages.map((index) => (
        <View
          key={index}
          {...(Platform.OS === 'web' && {
            onFocus: (event: FocusEvent) => scrollToFocused(index, event),
            ...(isPicker && inertProps(index !== current)),
          })}
          style={[{ width: pageWidth }, styles.page]}
        >
          {renderPage(index)}
        </View>
      ))}
      <View style={{ width: (count - end) * pageWidth }} />
    </ScrollView>
  );
}

// Uses CSS scroll snapping, because browsers ignore `snapToInterval`.
const styles = StyleSheet.create({
  row: { flex: 1, scrollSnapType: 'x mandatory', overscrollBehaviorX: 'contain' } as object,
  page: { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as object,
});

import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ComponentRef, ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { FocusEvent, ScrollViewProps } from 'react-native';
import { isByKeyboard } from '../../shared/keyboard_focus';
import { useCurrentPage } from '../../shared/shelf_controller';
import type { ShelfController } from '../../shared/shelf_controller';
import { useReducedMotion } from '../ui_library/motion/motion';
import { inertProps } from '../ui_library/inert_props';

/** Pages side by side, of which one rests in the middle. Only those around it are made. */
export function Pager({
  controller,
  count,
  pageShare = 1,
  nearby = 2,
  isPicker = false,
  renderPage,
  ...rest
}: {
  controller: ShelfController;
  count: number;
  /** How much of the row's width one page takes. */
  pageShare?: number;
  /** How many pages on each side are there already. */
  nearby?: number;
  /** A button elsewhere takes the page in front, so the Tab key leads from that page to the button. */
  isPicker?: boolean;
  renderPage: (index: number) => ReactNode;
} & ScrollViewProps) {
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  const isReduced = useReducedMotion();
  const window = useWindowDimensions();
  // In most places the row is as wide as the screen, and nothing has to be measured first.
  const [room, setRoom] = useState<number>();
  const width = room ?? window.width;
  const pageWidth = width * pageShare;
  /** How many whole pages are in sight on each side of the one in the middle. */
  const besides = Math.floor((1 / pageShare - 1) / 2 + 0.01);
  const margin = (width - pageWidth) / 2;
  const [startingPoint] = useState(() => ({ x: controller.currentPage * pageWidth, y: 0 }));

  useEffect(
    () =>
      controller.attach((page) => {
        view.current?.scrollTo({ x: page * pageWidth, animated: !isReduced });
      }),
    [controller, isReduced, pageWidth],
  );
  // Also after a turn of the screen, which changes the width.
  useLayoutEffect(() => {
    const x = Math.round(controller.currentPage) * pageWidth;
    if (x > 0) view.current?.scrollTo({ x, animated: false });
  }, [controller, pageWidth]);

  const current = useCurrentPage(controller, count);
  const first = Math.max(0, current - nearby);
  const end = Math.min(count, current + nearby + 1);
  // A browser is content when an edge of what has the focus is in sight.
  const showFocused = (index: number, event: FocusEvent) => {
    const distance = index - controller.currentPage;
    if (!isByKeyboard(event) || Math.abs(distance) < besides + 0.5) return;
    controller.animateToPage(index - Math.sign(distance) * besides);
  };
  const pages = Array.from({ length: Math.max(0, end - first) }, (_, index) => first + index);
  return (
    <ScrollView
      {...rest}
      ref={view}
      horizontal
      // Android would give the finger to a row around this one.
      nestedScrollEnabled={count > 1}
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      snapToInterval={pageWidth}
      disableIntervalMomentum
      contentOffset={startingPoint}
      scrollEventThrottle={1}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
      onScroll={({ nativeEvent }) => controller.report(nativeEvent.contentOffset.x / pageWidth)}
      // The only page stands below its heading, where the first of several would.
      contentContainerStyle={{
        paddingLeft: margin - (count === 1 ? besides * pageWidth : 0),
        paddingRight: margin,
      }}
      style={styles.row}
    >
      <View style={{ width: first * pageWidth }} />
      {pages.map((index) => (
        <View
          key={index}
          {...(Platform.OS === 'web' && {
            onFocus: (event: FocusEvent) => showFocused(index, event),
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

// Browsers know no intervals, but places to stop at.
const styles = StyleSheet.create({
  row: { flex: 1, scrollSnapType: 'x mandatory', overscrollBehaviorX: 'contain' } as object,
  page: { scrollSnapAlign: 'center', scrollSnapStop: 'always' } as object,
});

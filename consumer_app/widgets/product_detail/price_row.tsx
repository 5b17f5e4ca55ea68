import { useLayoutEffect, useRef, useState } from 'react';
import type { ComponentRef } from 'react';
import { ScrollView, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { Product } from '../../model/product/product';
import { darkGrey, disabledGrey } from '../../shared/app_colors';
import { AppPadding } from '../../shared/app_padding';
import { priceHistoryTexts as texts } from '../../strings/uk/wine_page_texts';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { useReducedMotion } from '../ui_library/motion/motion';
import type { PricePeriod } from './price_history';
import { PriceHistoryItem, haloSize } from './price_history_item';

const barWidth = 50;
const step = haloSize + barWidth;
const edgePadding = 24;

/** Shows several prices in a row that scrolls. The current price is at the right end. */
export function PriceRow({
  periods,
  product,
}: {
  periods: readonly PricePeriod[];
  product: Product;
}) {
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  const isMotionReduced = useReducedMotion();
  const window = useWindowDimensions();
  // Calculate the width instead of measuring it, so that the first frame already shows the current price.
  const availableWidth =
    window.width - 2 * AppPadding.horizontalPagePadding(window, { tabletOnly: true });
  const maxOffset = Math.max(
    0,
    periods.length * step - barWidth + 2 * edgePadding - availableWidth,
  );
  const [initialOffset] = useState({ x: maxOffset, y: 0 });
  const scrollOffset = useRef(maxOffset);
  useLayoutEffect(() => view.current?.scrollTo({ x: maxOffset, animated: false }), [maxOffset]);
  const scrollBy = (distance: number) => {
    const x = Math.max(0, Math.min(maxOffset, scrollOffset.current + distance));
    view.current?.scrollTo({ x, animated: !isMotionReduced });
  };
  return (
    <View style={styles.band}>
      <View style={styles.arrows}>
        <Arrow icon="leftArrow" label={texts.earlier} onPress={() => scrollBy(-step)} />
        <Arrow icon="rightArrow" label={texts.later} onPress={() => scrollBy(step)} />
      </View>
      <ScrollView
        ref={view}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentOffset={initialOffset}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => (scrollOffset.current = nativeEvent.contentOffset.x)}
        contentContainerStyle={styles.row}
      >
        {periods.map((period, index) => (
          <View key={index} style={styles.step}>
            <PriceHistoryItem period={period} product={product} />
            {index > 0 && <View style={styles.bar} />}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const Arrow = ({
  icon,
  label,
  onPress,
}: {
  icon: 'leftArrow' | 'rightArrow';
  label: string;
  onPress: () => void;
}) => (
  <PressableSurface role="button" aria-label={label} onPress={onPress} slop={6}>
    <AppIcon name={icon} size={32} color={darkGrey} />
  </PressableSurface>
);

const styles = StyleSheet.create({
  band: { minHeight: 300, gap: 8, paddingVertical: 8 },
  arrows: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  // The current price is the first child, so that screen readers and the Tab key start with it. `row-reverse` shows it
  // at the right end.
  row: { flexDirection: 'row-reverse', paddingHorizontal: edgePadding },
  step: { flexDirection: 'row' },
  bar: {
    width: barWidth,
    height: 3,
    marginTop: (haloSize - 3) / 2,
    backgroundColor: disabledGrey,
  },
});

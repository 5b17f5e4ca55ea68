import { ScrollView, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { WebPromoData } from '../../model/promos/web_promo_data';
import { AppPadding } from '../../shared/app_padding';
import { WebPromo } from '../promos/web_promo';

const gap = 8;

/** Promotions to swipe through. The next one shows at the edge. */
export function PromotionRow({
  promos,
  height,
}: {
  promos: readonly WebPromoData[];
  height: number;
}) {
  const window = useWindowDimensions();
  const side = AppPadding.horizontalPagePadding(window);
  const width = window.width - 2 * side;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      snapToInterval={width + gap}
      contentContainerStyle={{ gap, paddingHorizontal: side }}
      style={[styles.row, { height, scrollPaddingInline: side } as object]}
    >
      {promos.map((promo, index) => (
        <View key={index} style={[{ width, height }, styles.page as object]}>
          <WebPromo webPromoData={promo} padding={styles.words} />
        </View>
      ))}
    </ScrollView>
  );
}

// Browsers know no intervals, but places to stop at.
const styles = StyleSheet.create({
  row: { flexGrow: 0, scrollSnapType: 'x mandatory' } as object,
  page: { scrollSnapAlign: 'start' } as object,
  words: { padding: 16 },
});

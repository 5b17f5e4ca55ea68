import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import type { PriceRatingBreakdown } from '../../model/product/price_rating';
import type { Product } from '../../model/product/product';
import { StaticComponent } from '../detail_page/static_component';
import { HeapService } from '../../services/heap_service';
import { priceSheetTexts as texts } from '../../strings/uk/product_page_texts';
import { brandBlue, separatorGrey, successGreen } from '../../shared/app_colors';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { Separator } from '../ui_library/rows/separator';
import { vintageRatingText } from './vintage_rating_text';

const shownBottleSizes: readonly (number | undefined)[] = [750, 1500];

/** Lists the ratings of a wine by vintage. */
export function VintageHistorySheet({ product }: { product: Product }) {
  useEffect(() => {
    HeapService.instance().track('view_vintage_history_sheet', {
      properties: () => ({ product: product.name, product_url: product.urlString }),
    });
  }, [product]);

  const vintages = (product.productPriceRatingBreakdown ?? []).filter(({ bottleSize }) =>
    shownBottleSizes.includes(bottleSize),
  );
  return (
    <StaticComponent>
      <AppText role="headlineMedium" isHeading>
        {texts.aboutThisRating}
      </AppText>
      <AppText style={styles.explanation}>{texts.ratingExplained}</AppText>
      <View style={[styles.row, styles.columns]}>
        <AppText style={styles.bold}>{texts.vintage}</AppText>
        <AppText style={[styles.bold, styles.shareColumn]}>{texts.wouldBuyAgain}</AppText>
      </View>
      {vintages.map((breakdown, index) => {
        const isCurrent = breakdown.productId === product.id;
        return (
          <BreakdownPriceTile
            key={index}
            breakdown={breakdown}
            isCurrent={isCurrent}
            hideRatings={isCurrent && product.hideRatings === true}
          />
        );
      })}
      <View style={styles.end} />
    </StaticComponent>
  );
}

function BreakdownPriceTile({
  breakdown,
  isCurrent,
  hideRatings,
}: {
  breakdown: PriceRatingBreakdown;
  isCurrent: boolean;
  hideRatings: boolean;
}) {
  const ratingText = vintageRatingText(breakdown, hideRatings);
  if (ratingText === undefined) return null;
  const { prices = [], productName = '', vintage } = breakdown;
  const share = prices.find((price) => price !== undefined)?.positiveRatingPercentage ?? 0;
  const weight = isCurrent && styles.bold;
  return (
    <View style={styles.tile}>
      <View style={styles.row}>
        <AppText style={weight}>{vintage}</AppText>
        {productName.toLowerCase().includes('magnum') && <AppText>{texts.magnum}</AppText>}
        <View style={styles.rating}>
          <AutoSizeText role="bodyMedium" style={[styles.ratingText, weight]}>
            {ratingText}
          </AutoSizeText>
        </View>
      </View>
      {!hideRatings && (
        <View style={styles.track}>
          <View
            style={[
              styles.bar,
              { width: `${share}%`, backgroundColor: isCurrent ? successGreen : brandBlue },
            ]}
          />
        </View>
      )}
      <Separator spacingMultiplier={0} />
    </View>
  );
}

const styles = StyleSheet.create({
  explanation: { marginTop: 16, marginBottom: 32 },
  columns: { justifyContent: 'space-between', marginBottom: 16 },
  shareColumn: { flexShrink: 1, textAlign: 'right' },
  row: { flexDirection: 'row', gap: 16 },
  bold: { fontFamily: fonts.robotoBold },
  tile: { gap: 8, paddingTop: 8 },
  rating: { flex: 1 },
  ratingText: { textAlign: 'right' },
  track: { height: 6, borderRadius: 3, backgroundColor: separatorGrey, overflow: 'hidden' },
  bar: { height: 6, borderRadius: 3 },
  end: { height: 32 },
});

import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { fonts } from '../../app_theme_data';
import { FormatService } from '../../services/format_service';
import { strings } from '../../services/string_service';
import { AnimatedRefreshButton } from '../add_to_basket/animated_refresh_button';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { RatingControl } from './card_controls';
import { MatchText, PercentageMatch } from './card_texts';
import { OtherRow, PricingRow, ProductBasketControl, RatingText, priceOf } from './pricing_row';
import type { ProductCardProps } from './product_card';
import { ProductCardType } from './product_card_type';
import { StelvoPrice } from './stelvo_texts';

const BreakdownRow = (card: ProductCardProps) => (
  <View style={styles.row}>
    <AutoSizeText minFontSize={10}>
      {strings.cards.quantity}
      <AppText style={styles.bold}>{card.quantity}</AppText>
    </AutoSizeText>
    <AppText>{priceOf(card)}</AppText>
  </View>
);

const RefreshableRow = ({ product, onRefresh }: ProductCardProps) => (
  <View style={styles.row}>
    <View style={{ flex: 5 }}>
      <MatchText product={product} />
    </View>
    <View style={[styles.end, { flex: 2 }]}>
      <AnimatedRefreshButton onTap={() => onRefresh?.()} />
    </View>
  </View>
);

const BasketRow = (card: ProductCardProps) => (
  <AppText style={[styles.bold, styles.right]}>{priceOf(card)}</AppText>
);

const RatedRow = (card: ProductCardProps) => (
  <View style={styles.row}>
    <View style={{ flex: 4 }}>
      {card.rating !== undefined && <RatingControl rating={card.rating} />}
    </View>
    <View style={{ flex: 2 }} />
    <View style={[styles.end, { flex: 3 }]}>
      <ProductBasketControl {...card} />
    </View>
  </View>
);

const StelvoRow = ({ product }: ProductCardProps) => (
  <>
    <StelvoPrice product={product} />
    <RatingText product={product} />
  </>
);

const SwapRow = ({ swapAction, showFreePrice = false }: ProductCardProps) => (
  <View style={styles.row}>
    <View style={{ flex: 1 }}>{swapAction}</View>
    {showFreePrice && (
      <AutoSizeText minFontSize={8} style={[styles.bold, styles.right]}>
        {FormatService.instance().currencyFormatter.format(0)}
      </AutoSizeText>
    )}
  </View>
);

/** What tells the kinds of product cards apart. A Stelvo case has no bottom row. */
export const bottomRows: Readonly<
  Record<Exclude<ProductCardType, ProductCardType.StelvoNoRating>, ComponentType<ProductCardProps>>
> = {
  [ProductCardType.Order]: PricingRow,
  [ProductCardType.SearchResultRecommended]: PricingRow,
  [ProductCardType.Other]: OtherRow,
  [ProductCardType.Breakdown]: BreakdownRow,
  [ProductCardType.BasketConfirmation]: BasketRow,
  [ProductCardType.Rated]: RatedRow,
  [ProductCardType.Refreshable]: RefreshableRow,
  [ProductCardType.PercentageMatch]: PercentageMatch,
  [ProductCardType.Stelvo]: StelvoRow,
  [ProductCardType.Swap]: SwapRow,
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: 4 },
  end: { alignItems: 'flex-end' },
  right: { textAlign: 'right' },
  bold: { fontFamily: fonts.robotoBold },
});

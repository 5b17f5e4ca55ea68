import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { fonts } from '../../app_theme_data';
import { FormatService } from '../../services/format_service';
import { strings } from '../../services/string_service';
import { AnimatedRefreshButton } from '../add_to_basket/animated_refresh_button';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { RatingHearts } from '../rating/rating_hearts';
import { CardButton } from './card_button';
import { BottomRow } from './card_layout';
import { MatchText, PercentageMatch } from './card_texts';
import { OtherRow, PricingRow, RatingText, priceOf } from './pricing_row';
import type { ProductCardProps } from './product_card_props';
import { ProductCardType } from './product_card_type';
import { StelvoPrice } from './stelvo_texts';

const BreakdownRow = (card: ProductCardProps) => (
  <BottomRow
    text={
      card.quantity !== undefined && (
        <AutoSizeText minFontSize={10}>
          {strings.cards.quantity}
          <AppText style={styles.bold}>{card.quantity}</AppText>
        </AutoSizeText>
      )
    }
    control={<AppText>{priceOf(card)}</AppText>}
  />
);

const RefreshableRow = ({ product, onRefresh }: ProductCardProps) => (
  <BottomRow
    text={<MatchText product={product} />}
    control={<AnimatedRefreshButton name={product.name} onTap={() => onRefresh?.()} />}
  />
);

const BasketRow = (card: ProductCardProps) => (
  <AppText style={[styles.bold, styles.right]}>{priceOf(card)}</AppText>
);

const RatedRow = (card: ProductCardProps) => (
  <BottomRow
    text={card.rating !== undefined && <RatingHearts rating={card.rating} />}
    control={<CardButton {...card} />}
  />
);

const StelvoRow = ({ product }: ProductCardProps) => (
  <>
    <StelvoPrice product={product} />
    <RatingText product={product} />
  </>
);

const SwapRow = ({ swapAction, showFreePrice = false }: ProductCardProps) => (
  <BottomRow
    text={swapAction}
    control={
      showFreePrice && (
        <AppText style={styles.bold}>
          {FormatService.instance().currencyFormatter.format(0)}
        </AppText>
      )
    }
  />
);

/** The bottom row of each type of product card. `StelvoNoRating` has none. */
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
  right: { textAlign: 'right' },
  bold: { fontFamily: fonts.robotoBold },
});

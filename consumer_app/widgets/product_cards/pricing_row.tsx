import type { Product } from '../../model/product/product';
import { FormatService } from '../../services/format_service';
import { strings } from '../../services/string_service';
import { textGrey } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { useIsTablet } from '../../shared/theme_context';
import { fill } from '../../shared/fill';
import { customerProvider } from '../../top_level_providers';
import { offerOf } from '../add_to_basket/product_button';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { CardButton } from './card_button';
import { BottomRow } from './card_layout';
import type { ProductCardProps } from './product_card_props';
import { ProductCardType } from './product_card_type';

export const priceOf = ({ priceText, product }: ProductCardProps): string =>
  priceText ?? product.formattedCustomerPrice;

export function PricingRow(card: ProductCardProps) {
  const { product, type, showBasketActions = false } = card;
  const offer = offerOf(product, useProvider(customerProvider));
  if (!showBasketActions) return <PriceAndQuantity {...card} />;
  return (
    <BottomRow
      text={
        <RatingText product={product} asMatch={type === ProductCardType.SearchResultRecommended} />
      }
      // Without a price, the product can't be bought. Hide the button then, unless the customer can reserve the
      // product.
      control={
        (product.customerPrice !== undefined || offer === 'reservation') && <CardButton {...card} />
      }
    />
  );
}

function PriceAndQuantity(card: ProductCardProps) {
  const { price, quantityLabel } = strings.cards;
  const { quantity } = card.product;
  const amount = priceOf(card);
  return (
    <>
      {amount !== '' && <AppText role="labelSmall">{fill(price, { price: amount })}</AppText>}
      {quantity !== undefined && (
        <AppText role="labelSmall">{fill(quantityLabel, { quantity: String(quantity) })}</AppText>
      )}
    </>
  );
}

/**
 * Shows the ratings by other customers. With `asMatch`, shows how well the product should suit this customer instead.
 * Renders nothing if the product has no ratings.
 */
export function RatingText({ product, asMatch = false }: { product: Product; asMatch?: boolean }) {
  const isTablet = useIsTablet();
  if (!product.numberOfRatings) return null;
  const service = FormatService.instance();
  return (
    <AutoSizeText
      role="titleMedium"
      minFontSize={10}
      style={{ color: textGrey, ...(isTablet && { fontSize: 15 }) }}
    >
      {asMatch ? service.formatRecommendationScore(product) : service.formatRating(product)}
    </AutoSizeText>
  );
}

export function OtherRow(card: ProductCardProps) {
  const isTablet = useIsTablet();
  const producer = card.product.winemakerName?.trim();
  return (
    <BottomRow
      text={
        !isTablet &&
        producer && (
          <AutoSizeText minFontSize={8} maxLines={2}>
            {fill(strings.cards.byProducer, { name: producer })}
          </AutoSizeText>
        )
      }
      control={<CardButton {...card} price={priceOf(card)} openBasketTab />}
    />
  );
}

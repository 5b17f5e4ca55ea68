import type { Customer } from '../../model/customer';
import type { Product } from '../../model/product/product';
import { FormatService } from '../../services/format_service';
import { strings } from '../../services/string_service';
import { WineStyleService } from '../../services/wine_style_service';
import { textGrey } from '../../shared/app_colors';
import { useProvider } from '../../shared/provider_container';
import { useIsTablet } from '../../shared/theme_context';
import { fill } from '../../strings_config';
import { customerProvider } from '../../top_level_providers';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { BasketControl, ReserveControl } from './card_controls';
import { BottomRow } from './card_layout';
import type { ProductCardProps } from './product_card';
import { ProductCardType } from './product_card_type';
import { isInStock } from './stock_badge';

export const priceOf = ({ priceText, product }: ProductCardProps): string =>
  priceText ?? product.formattedCustomerPrice;

const basketControlOf = ({ product, path, ...card }: ProductCardProps) => ({
  url: product.urlString ?? '',
  productName: product.name ?? '',
  price: product.formattedCustomerPrice,
  productId: product.id,
  inStock: isInStock(product),
  sorvinOnly: product.sorvinOnly,
  openBasketTab: card.openBasketTab,
  confirmationType: card.confirmationType,
  path,
  eventProperties: card.eventProperties,
});

export const ProductBasketControl = (card: ProductCardProps) => (
  <BasketControl
    {...basketControlOf(card)}
    recommendationScore={card.product.recommendationScore}
    likeThis={card.product.likeThisEnum}
    wineStyle={
      card.product.hasWineStyle
        ? WineStyleService.instance().styleFromParam(card.product.wineStyle)
        : undefined
    }
  />
);

/** Customers whose membership is unknown are treated as members. */
const mayReserve = (product: Product, customer: Customer | undefined) =>
  !isInStock(product) &&
  (product.mobileSubscriptionProducts?.length ?? 0) > 0 &&
  (!product.sorvinOnly || customer?.sorvin !== false);

export function PricingRow(card: ProductCardProps) {
  const { product, type, showBasketActions = false, path } = card;
  const customer = useProvider(customerProvider);
  if (!showBasketActions) return <PriceAndQuantity {...card} />;
  const usual = (
    <BottomRow
      text={
        <RatingText product={product} asMatch={type === ProductCardType.SearchResultRecommended} />
      }
      control={product.customerPrice !== undefined && <ProductBasketControl {...card} />}
    />
  );
  if (!mayReserve(product, customer)) return usual;
  return <ReserveControl product={product} path={path} instead={usual} />;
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

/** How others liked the product, or how well it should suit the customer. */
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
      control={<BasketControl {...basketControlOf(card)} price={priceOf(card)} openBasketTab />}
    />
  );
}

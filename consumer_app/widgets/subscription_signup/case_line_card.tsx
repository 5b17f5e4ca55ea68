import { StyleSheet, View } from 'react-native';
import type { CaseContent } from '../../model/product/case';
import { FormatService } from '../../services/format_service';
import { firstCaseTexts as texts } from '../../strings/uk/first_case_texts';
import { fill } from '../../shared/fill';
import { FreeBottleTagOverlay } from '../free_bottle/free_bottle_tag_overlay';
import { ProductCard } from '../product_cards/product_card';
import { ProductCardType } from '../product_cards/product_card_type';

/** A wine in the first case of a Wine Cellaro subscription, with its price. Free wines have a tag. */
export function CaseLineCard({ line }: { line: CaseContent }) {
  const { product, promotionalPrice, quantity, sorvinPrices } = line;
  if (!product) return null;
  const { listPrice } = product;
  const price =
    listPrice === undefined ? '' : FormatService.instance().currencyFormatter.format(listPrice);
  if (promotionalPrice === 0) {
    return (
      <View>
        <Card product={product} priceText={price && fill(texts.worth, { price })} />
        <FreeBottleTagOverlay style={styles.free} />
      </View>
    );
  }
  return (
    <Card
      product={product}
      priceText={sorvinPrices ? product.formattedSorvinPrice : price}
      {...(quantity !== undefined && { quantity })}
    />
  );
}

const Card = (
  props: Pick<React.ComponentProps<typeof ProductCard>, 'product' | 'priceText' | 'quantity'>,
) => (
  <ProductCard
    {...props}
    type={ProductCardType.Breakdown}
    path="wine_cellaro_first_case_page"
    tappable
  />
);

const styles = StyleSheet.create({
  free: { position: 'absolute', top: 8, left: 8, pointerEvents: 'none' },
});

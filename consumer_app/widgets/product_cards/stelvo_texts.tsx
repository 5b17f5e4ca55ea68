import { StyleSheet, View } from 'react-native';
import type { Product } from '../../model/product/product';
import { ProductType } from '../../model/product/product_type';
import { strings } from '../../services/string_service';
import { fill } from '../../shared/fill';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { CardTitle } from './card_texts';
import type { ProductCardProps } from './product_card_props';

export function StelvoPrice({ product, priceText }: { product: Product; priceText?: string }) {
  const { pricePerCase, pricePerBottle } = strings.cards;
  const text = product.productTypeEnum === ProductType.Case ? pricePerCase : pricePerBottle;
  if (priceText === undefined && product.stelvoPrice === undefined) return null;
  return (
    <AutoSizeText minFontSize={10} style={styles.price}>
      {priceText ?? fill(text, { price: product.formattedStelvoPrice })}
    </AutoSizeText>
  );
}

/** The texts on product cards of the type `StelvoNoRating`: only the name and the price. */
export const StelvoTexts = ({ product, title, priceText }: ProductCardProps) => (
  <View style={styles.column}>
    <CardTitle maxLines={4}>{title ?? product.name}</CardTitle>
    <StelvoPrice product={product} priceText={priceText} />
  </View>
);

const styles = StyleSheet.create({
  column: { flexShrink: 1, gap: 4 },
  price: { fontSize: 14.4 },
});

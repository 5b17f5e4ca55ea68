import { StyleSheet, View } from 'react-native';
import type { Product } from '../../model/product/product';
import { productPageTexts } from '../../strings/uk/product_page_texts';
import { CardForSale } from '../product_cards/card_for_sale';
import { AppText } from '../ui_library/text/app_text';

/** Offers alternatives to a wine that is sold out. */
export function Replacements({ product }: { product: Product }) {
  const { perfectReplacement, perfectReplacements } = productPageTexts;
  const { alternateProduct, alternateProductTwo } = product;
  return (
    <View style={styles.section}>
      <AppText role="headlineMedium" isHeading>
        {alternateProductTwo ? perfectReplacements : perfectReplacement}
      </AppText>
      <Replacement product={alternateProduct?.product} path="pdp_alternate_product_one" />
      <Replacement product={alternateProductTwo?.product} path="pdp_alternate_product_two" />
    </View>
  );
}

const Replacement = ({ product, path }: { product: Product | undefined; path: string }) =>
  product && <CardForSale product={product} path={path} />;

const styles = StyleSheet.create({ section: { gap: 16 } });

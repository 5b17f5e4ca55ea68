import { StyleSheet, View } from 'react-native';
import type { Product } from '../../model/product/product';
import { productPageTexts } from '../../strings/uk/product_page_texts';
import { ProductCard } from '../product_cards/product_card';
import { ProductCardType } from '../product_cards/product_card_type';
import { AppText } from '../ui_library/text/app_text';
import { ConfirmationType } from '../ui_library/buttons/button_enums';

/** What customers can have in place of a wine that is sold out. */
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
  product && (
    <ProductCard
      product={product}
      type={ProductCardType.Order}
      tappable
      showTapHighlight
      showBasketActions
      showLikeThis
      showStockIcon
      showWineStyle
      confirmationType={ConfirmationType.topSheet}
      path={path}
    />
  );

const styles = StyleSheet.create({ section: { gap: 16 } });

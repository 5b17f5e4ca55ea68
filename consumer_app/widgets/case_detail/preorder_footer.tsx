import { StyleSheet, View } from 'react-native';
import type { Case } from '../../model/product/case';
import { strings } from '../../services/string_service';
import {
  casePageTexts,
  preorderTexts,
  productPageTexts,
} from '../../strings/uk/product_page_texts';
import { AddToBasketButton, AddToBasketButtonType } from '../add_to_basket/add_to_basket_button';
import { ProductButton } from '../add_to_basket/product_button';
import { AutoSizeLine } from '../ui_library/text/auto_size_line';
import { useHasLargeText } from '../ui_library/text/text_bounds';

/** The prices of a case that is not released yet, and the button to pre-order it. */
export function PreorderFooter({ product }: { product: Case }) {
  const isStacked = useHasLargeText();
  const half = !isStacked && styles.half;
  const {
    formattedNoDecimalPreorderPrice: price,
    formattedSalePrice,
    formattedSorvinPrice,
  } = product;
  const button = {
    product,
    buttonType: AddToBasketButtonType.large,
    path: 'preorder_detail_page',
    // Prevents a double tap from ordering two cases.
    disableButtonOnLoad: true,
    text: price === '' ? casePageTexts.preorder : `${casePageTexts.preorder} (${price})`,
  };
  return (
    <View style={isStacked ? styles.stack : styles.halves}>
      <View style={[styles.prices, half]}>
        {formattedSalePrice !== '' && (
          <AutoSizeLine
            label={productPageTexts.marketPrice.trim()}
            amount={formattedSalePrice}
            role="labelSmall"
          />
        )}
        {formattedSorvinPrice !== '' && (
          <AutoSizeLine
            label={preorderTexts.sorvins}
            amount={formattedSorvinPrice}
            role="headlineMedium"
          />
        )}
      </View>
      <View style={half}>
        {product.isInStock ? (
          <ProductButton {...button} />
        ) : (
          <AddToBasketButton {...button} unavailable={strings.tags.soldOut} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  halves: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  stack: { gap: 16 },
  half: { flex: 1 },
  prices: { gap: 8 },
});

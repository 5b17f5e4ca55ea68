import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Case } from '../../model/product/case';
import type { Product } from '../../model/product/product';
import { productRoutes } from '../../routes/product_routes';
import { casePageTexts } from '../../strings/uk/product_page_texts';
import { afterFrame } from '../../shared/after_frame';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { ProductCard } from '../product_cards/product_card';
import { ProductCardType } from '../product_cards/product_card_type';
import { ConfirmationType } from '../ui_library/buttons/button_enums';
import { AppText } from '../ui_library/text/app_text';

const path = 'case_detail_page/breakdown';

/** The number of bottles to render at first. Usually, no more are visible before the customer scrolls. */
const firstBottles = 3;

/** Lists the bottles of a case with their quantities. */
export function CaseBreakdown({ product, isBeer }: { product: Case; isBeer: boolean }) {
  const { meetTheBeers, meetTheWines } = casePageTexts;
  const [visibleCount, setVisibleCount] = useState(firstBottles);
  // Render the other bottles one frame later. Otherwise, the pages of large cases would open slowly.
  useEffect(() => afterFrame(() => setVisibleCount(Infinity)), []);
  const open = ({ urlString: productUrl = '' }: Product) => {
    const props = { productUrl, eventPath: path };
    if (isBeer) void rootNavigator.push(productRoutes.otherProduct, { ...props, isBeer });
    else void rootNavigator.push(productRoutes.product, props);
  };
  return (
    <View style={styles.section}>
      <AppText role="headlineMedium" isHeading>
        {isBeer ? meetTheBeers : meetTheWines}
      </AppText>
      {product.caseContents
        ?.slice(0, visibleCount)
        .map(
          ({ product: bottle, quantity }, index) =>
            bottle && (
              <ProductCard
                key={index}
                product={bottle}
                type={ProductCardType.Breakdown}
                quantity={quantity}
                path={path}
                confirmationType={ConfirmationType.topSheet}
                eventName="view_product_detail_page"
                eventProperties={() => ({ product: bottle.name, product_url: bottle.urlString })}
                onTap={() => open(bottle)}
              />
            ),
        )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 24 } });

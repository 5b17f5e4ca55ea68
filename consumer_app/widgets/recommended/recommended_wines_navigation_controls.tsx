import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Product } from '../../model/product/product';
import { strings } from '../../services/string_service';
import { recommendedTexts as texts } from '../../strings/uk/recommended_texts';
import { alertRed } from '../../shared/app_colors';
import { useFromPage, useWholePage } from '../../shared/shelf_controller';
import type { ShelfController } from '../../shared/shelf_controller';
import { AddToBasketButtonType } from '../add_to_basket/add_to_basket_button';
import { ProductButton } from '../add_to_basket/product_button';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { PaddedElement } from '../ui_library/page/padded_element';
import { LargeLabel } from '../ui_library/text/large_label';

/** How many wines are left when the next ones are asked for. */
const reserve = 4;

/** What can be done about the wine in sight. */
export function RecommendedWinesNavigationControls({
  controller,
  products,
  onNearEnd,
}: {
  controller: ShelfController;
  products: readonly Product[];
  /** Runs again and again while the end is near. */
  onNearEnd: () => void;
}) {
  const current = useWholePage(controller, products.length);
  const isNearEnd = useFromPage(controller, (page) => page > products.length - reserve);
  useEffect(() => {
    if (isNearEnd) onNearEnd();
  });

  const pickedPage = useRef(0);
  const finishPick = () => {
    // While a slow addition ran, the customer may have gone on alone.
    if (Math.round(controller.currentPage) === pickedPage.current) {
      controller.animateToPage(pickedPage.current + 1);
    }
  };

  const wine = products[current];
  if (!wine) return null;
  return (
    <PaddedElement style={styles.row}>
      <View style={styles.half}>
        <CustomButton
          type={ButtonType.primary}
          size={ButtonSize.smallMedium}
          color={alertRed}
          eventName="skip_help_me_choose_product"
          accessibilityLabel={strings.skip}
          disabled={current === products.length - 1}
          onPressed={() => controller.animateToPage(current + 1)}
        >
          <LargeLabel text={strings.skip} />
        </CustomButton>
      </View>
      <View style={styles.half}>
        <ProductButton
          buttonType={AddToBasketButtonType.large}
          text={texts.pick}
          product={wine}
          path="help_me_choose"
          disableButtonOnLoad
          suppressConfirmation
          reloadsBasket
          onTapEvent={() => (pickedPage.current = current)}
          postAddEvent={finishPick}
        />
      </View>
    </PaddedElement>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
});

import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListSource } from '../../blocs/pieces/paged_list';
import type { Product } from '../../model/product/product';
import { strings } from '../../services/string_service';
import { recommendedTexts as texts } from '../../strings/uk/recommended_texts';
import { alertRed } from '../../shared/app_colors';
import { useCurrentPage } from '../../shared/shelf_controller';
import type { ShelfController } from '../../shared/shelf_controller';
import { AddToBasketButtonType } from '../add_to_basket/add_to_basket_button';
import { ProductButton } from '../add_to_basket/product_button';
import { ButtonSize, ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { PaddedElement } from '../ui_library/page/padded_element';
import { LargeLabel } from '../ui_library/text/large_label';
import { inertProps } from '../ui_library/inert_props';

/** The buttons to skip or pick the visible wine. */
export function RecommendedWinesNavigationControls({
  controller,
  list: { items: products = [], hasMore },
}: {
  controller: ShelfController;
  list: ListSource<Product>;
}) {
  const pageCount = products.length + (hasMore ? 1 : 0);
  const current = useCurrentPage(controller, pageCount);
  /** True if the customer has scrolled past the last loaded wine: the next ones are loading, or have failed to load. */
  const isPastLastWine = current === products.length;

  const pickedPage = useRef(0);
  const finishPick = () => {
    // The picked wine is now in the basket. Show the next wine, unless the customer has already scrolled on.
    if (Math.round(controller.currentPage) === pickedPage.current) {
      controller.animateToPage(pickedPage.current + 1);
    }
  };

  const wine = products[current] ?? products.at(-1);
  if (!wine) return null;
  return (
    <PaddedElement
      {...inertProps(isPastLastWine)}
      style={[styles.row, isPastLastWine && styles.unseen]}
    >
      <View style={styles.half}>
        <CustomButton
          type={ButtonType.primary}
          size={ButtonSize.smallMedium}
          color={alertRed}
          eventName="skip_help_me_choose_product"
          accessibilityLabel={strings.skip}
          disabled={current === pageCount - 1}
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
  unseen: { opacity: 0 },
});

import { StyleSheet, View } from 'react-native';
import type { BasketBloc } from '../../blocs/basket_bloc';
import type { Cart } from '../../model/checkout/cart';
import { BasketService } from '../../services/basket_service';
import { recommendedTexts as texts } from '../../strings/uk/recommended_texts';
import { argb, brandBlue } from '../../shared/app_colors';
import { RecommendedWinesNavigator } from '../recommended/recommended_wines_navigator';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { AppText } from '../ui_library/text/app_text';
import { AutoSizeText } from '../ui_library/text/auto_size_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { CheckoutButton } from './checkout_button';

/**
 * Shows whether the basket can be ordered. Its button opens the checkout or, while the case isn't full, recommends
 * wines.
 */
export function CartStatusIndicator({
  bloc,
  cart,
  onHelpClosed,
}: {
  bloc: BasketBloc;
  cart: Cart;
  /** Called when the customer closes the sheet with recommended wines. */
  onHelpClosed: () => void;
}) {
  const { missingBottles = 0, totalNumberOfBottles } = cart;
  const { disableCheckout = false } = bloc.basketMessage ?? {};
  const explanation = BasketService.instance().getUserAction(bloc);
  const hasLargeText = useHasLargeText();
  const recommendWines = async () => {
    await showVariableModalBottomSheet(() => <RecommendedWinesNavigator />);
    onHelpClosed();
  };
  return (
    <View style={styles.box}>
      <AppText style={{ color: brandBlue }}>{explanation}</AppText>
      {!disableCheckout && missingBottles < 1 && <CheckoutButton bloc={bloc} />}
      {!disableCheckout && missingBottles > 0 && (
        <CustomButton
          type={ButtonType.primary}
          eventName="help_me_choose"
          eventProperties={() => ({
            missingBottles: String(missingBottles),
            totalNumberOfBottles: totalNumberOfBottles?.toString(),
          })}
          onPressed={() => void recommendWines()}
        >
          <AutoSizeText maxLines={hasLargeText ? 3 : 1}>{texts.helpMeChoose}</AutoSizeText>
        </CustomButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 16, gap: 16, borderRadius: 3, backgroundColor: argb(0x0d0f70e8) },
});

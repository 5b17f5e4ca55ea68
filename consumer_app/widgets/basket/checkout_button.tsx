import type { BasketBloc } from '../../blocs/basket_bloc';
import { checkoutRoutes } from '../../routes/checkout_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { ElectronicItemsSheet } from './electronic_items_sheet';
import { ProceedButton } from './proceed_button';

/**
 * Opens the checkout. Wine is only sold in full cases. While the case isn't full, the button offers to buy only the
 * electronic items, such as vouchers. If the basket has none, the button is disabled.
 */
export function CheckoutButton({
  bloc,
  explanation,
}: {
  bloc: BasketBloc;
  /** The message that appears on a press if the button is disabled because the case isn't full. */
  explanation?: string;
}) {
  const { cart, electronicItems = [], updatingItems, upsellType } = bloc;
  const isCaseFull = !cart?.missingBottles;
  const isBlocked = !isCaseFull || updatingItems.size > 0;

  const checkOut = () => {
    if (isCaseFull) {
      void rootNavigator.push(checkoutRoutes.checkout, { basketPageUpsell: upsellType });
    } else void showVariableModalBottomSheet(() => <ElectronicItemsSheet bloc={bloc} />);
  };
  return (
    <ProceedButton
      eventName="proceed_to_checkout"
      eventProperties={() => ({
        num_bottles: cart?.totalNumberOfBottles?.toString(),
        gross_profit: cart?.formattedGrossProfit,
        upsell_type: upsellType,
        path: 'checkout_page',
      })}
      disabled={isBlocked && electronicItems.length === 0}
      onDisablePressed={() => {
        if (explanation && !isCaseFull) showSnackBar(explanation, { replacesCurrent: true });
      }}
      onPressed={checkOut}
    />
  );
}

import type { BasketBloc } from '../../blocs/basket_bloc';
import { checkoutRoutes } from '../../routes/checkout_routes';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { showSnackBar } from '../ui_library/messages/snack_bar';
import { ElectronicItemsSheet } from './electronic_items_sheet';
import { ProceedButton } from './proceed_button';

/** Wine leaves by the case, so this waits for a full one. Vouchers and the like need no case. */
export function CheckoutButton({
  bloc,
  explanation,
}: {
  bloc: BasketBloc;
  /** Told to customers who press the button while bottles are missing. */
  explanation?: string;
}) {
  const { cart, electronicItems = [], updatingItems, upsellType } = bloc;
  const isCaseFull = !cart?.missingBottles;
  const isWaiting = !isCaseFull || updatingItems.size > 0;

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
      disabled={isWaiting && electronicItems.length === 0}
      onDisablePressed={() => {
        if (explanation && !isCaseFull) showSnackBar(explanation, { replacesCurrent: true });
      }}
      onPressed={checkOut}
    />
  );
}

import { checkoutProperties, productsIn } from '../../blocs/checkout/order_tracking';
import { orderFingerprint } from '../../blocs/checkout/ordered_basket';
import type { CheckoutBloc } from '../../blocs/checkout_bloc';
import { CheckoutEventPlaceOrder } from '../../blocs/events/bloc_checkout_event';
import type { Cart } from '../../model/checkout/cart';
import { cardRoutes } from '../../routes/card_routes';
import { AuthService } from '../../services/auth_service';
import { HeapService } from '../../services/heap_service';
import { strings } from '../../services/string_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { basketPageTexts } from '../../strings/uk/basket_page_texts';
import { checkoutTexts as texts } from '../../strings/uk/checkout_texts';
import { paymentTexts } from '../../strings/uk/payment_texts';
import { fill } from '../../shared/fill';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { showAlertDialog } from '../ui_library/messages/alert_dialog';
import { showSnackBar } from '../ui_library/messages/snack_bar_host';
import { BottomBar } from '../ui_library/page/bottom_bar';

const { shared } = strings;

/**
 * Returns a message about the first detail that is missing for an order, such as the card. `undefined` if nothing is
 * missing.
 */
function missingDetailMessage(cart: Cart) {
  if (cart.cardId === undefined) return texts.missingCard;
  if (cart.shippingAddressId === undefined) return texts.missingShippingAddress;
  if (cart.billingAddressId === undefined) return texts.missingBillingAddress;
  if (cart.presentItems.length > 0) {
    return cart.totalToPay === undefined ? texts.missingTotal : undefined;
  }
  return fill(basketPageTexts.empty, {
    firstName: AuthService.instance().customer?.firstName ?? '',
  });
}

/**
 * Verifies the card with the bank if required, then places the order. `shownOrder` describes the order that the
 * customer saw. If the order has changed since then, it isn't placed.
 */
async function placeOrder(bloc: CheckoutBloc, shownOrder: string): Promise<void> {
  const { cart, threeDSecureSettings } = bloc.checkout ?? {};
  if (!cart || !threeDSecureSettings?.enabled) {
    bloc.emitEvent(new CheckoutEventPlaceOrder(shownOrder));
    return;
  }
  const result = await rootNavigator.push(cardRoutes.verifyCard, {
    creditCardId: cart.cardId,
    billingAddressId: cart.billingAddressId,
    shippingAddressId: cart.shippingAddressId,
    shipmentMethodCode: cart.selectedMethod,
    cardVerificationAttempts: cart.cardVerificationAttempts,
  });
  cart.cardVerificationAttempts += 1;
  if (result?.reference !== undefined) {
    bloc.emitEvent(new CheckoutEventPlaceOrder(shownOrder, result.reference));
    return;
  }
  await showAlertDialog({
    content: result?.errorMessage ?? paymentTexts.notVerified,
    buttons: [{ label: shared.ok }],
  });
}

/** The button that places the order, in a bar that stays at the bottom of the checkout. */
export function BuyNow({
  bloc,
  cart,
  basketPageUpsell,
}: {
  bloc: CheckoutBloc;
  cart: Cart;
  basketPageUpsell: string | undefined;
}) {
  const missingDetail = missingDetailMessage(cart);
  const shownOrder = orderFingerprint(bloc);
  const label = [shared.buyNow, cart.formattedTotalToPay].filter(Boolean).join(' - ');

  const explain = () => {
    const message = missingDetailMessage(cart) ?? texts.missingDetails;
    HeapService.instance().track('tap_disabled_buy_now', {
      properties: () => ({
        snackbar_message: message,
        cart_id: cart.id?.toString(),
        cardId: cart.cardId?.toString(),
        shippingAddressId: cart.shippingAddressId?.toString(),
        billingAddressId: cart.billingAddressId?.toString(),
        products: productsIn(cart),
      }),
    });
    showSnackBar(message, { replacesCurrent: true });
  };
  return (
    <BottomBar>
      <CustomButton
        spendsMoney
        type={ButtonType.primary}
        eventName="tap_buy_now"
        eventProperties={() => ({
          ...checkoutProperties(bloc, cart),
          cart_id: cart.id?.toString(),
          carrier: bloc.selectedShippingAddressCarrier,
          total_to_pay: cart.formattedTotalToPay,
          total_sorvin_price: cart.formattedTotalSorvinPrice,
          sorvin_discount: cart.formattedSorvinDiscount,
          sales_tax_due: cart.formattedSalesTaxDue,
          shipping_price: cart.formattedShippingPrice,
          used_account_balance: cart.formattedUsedAccountBalance,
          used_voucher_balance: cart.formattedUsedVoucherBalance,
          card_id: cart.cardId?.toString(),
          basket_page_upsell: basketPageUpsell,
          gross_profit: cart.formattedGrossProfit,
          gross_profit_unformatted: cart.grossProfit?.toString(),
        })}
        disabled={missingDetail !== undefined}
        onDisablePressed={explain}
        onPressed={() => void placeOrder(bloc, shownOrder)}
      >
        {label}
      </CustomButton>
    </BottomBar>
  );
}

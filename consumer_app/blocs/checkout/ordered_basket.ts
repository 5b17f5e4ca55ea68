import type { Cart } from '../../model/checkout/cart';
import type { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import { lineText } from '../../services/pending_order_service';
import type { CheckoutChoices } from './checkout_choices';
import { orderQuery } from './order_query';

/**
 * Returns the items in the basket with their quantities. Sorted, because the back end lists them in no fixed sequence.
 */
export const basketLines = (cart: Cart | undefined): string[] =>
  (cart?.presentItems ?? [])
    .map(({ productUrl, quantity }) => lineText(quantity, productUrl))
    .sort();

/**
 * Returns a string with the items, the price and the delivery of the order. Compare two of these strings to check
 * whether the checkout has changed.
 */
export function orderFingerprint(bloc: CheckoutChoices): string {
  const { cart, options = [] } = bloc.checkout ?? {};
  const delivery = options.find((option) => option && option.code === cart?.selectedMethod);
  return JSON.stringify([
    orderQuery(bloc, undefined),
    basketLines(cart),
    cart?.presentItems.map(({ productId }) => productId).sort(),
    cart?.formattedTotalToPay,
    delivery?.deliveryDate?.toDateString(),
  ]);
}

/**
 * Returns a function that adds what the response to an order lacks, such as the name on the delivery address. Call
 * `completionOf` before sending the order, while the checkout still has these values.
 */
export function completionOf(bloc: CheckoutChoices) {
  const { cart, selectedBillingAddress, selectedShippingAddress } = bloc.checkout ?? {};
  const preorders = cart?.hasPreorderItems && {
    hasPreorderItems: true,
    hasOnlyPreorderItems: cart.hasOnlyPreorderItems,
    preorderShippingAddress: bloc.selectedPreorderShippingAddressSingleLine,
  };
  return (response: OrderPlacedResponse): OrderPlacedResponse => {
    if (response.order) {
      response.order.shippedTo = selectedShippingAddress?.addressee;
      response.order.billedTo = selectedBillingAddress?.addressee;
    }
    return Object.assign(response, preorders);
  };
}

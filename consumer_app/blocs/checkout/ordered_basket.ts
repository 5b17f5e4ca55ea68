import type { Cart } from '../../model/checkout/cart';
import type { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import type { CheckoutChoices } from './checkout_choices';

/** The same text stands for the same products in the same numbers. */
export const basketText = (cart: Cart | undefined): string =>
  (cart?.presentItems ?? [])
    .map(({ productId, quantity }) => `${quantity} x ${productId}`)
    .sort()
    .join(', ');

/** What the basket knew of the order, and its answer does not tell. It is asked before it changes. */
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

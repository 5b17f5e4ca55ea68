import type { Cart } from '../../model/checkout/cart';
import type { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import { lineText } from '../../services/pending_order_service';
import type { CheckoutChoices } from './checkout_choices';
import { orderQuery } from './order_query';

/** What an order of this basket brings, whatever the order in which the back end lists it. */
export const basketLines = (cart: Cart | undefined): string[] =>
  (cart?.presentItems ?? [])
    .map(({ productUrl, quantity }) => lineText(quantity, productUrl))
    .sort();

/** The same text stands for an order that brings and costs the same, in the same way. */
export function orderText(bloc: CheckoutChoices): string {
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

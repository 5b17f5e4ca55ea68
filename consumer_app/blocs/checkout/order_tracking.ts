import type { Cart } from '../../model/checkout/cart';
import type { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import { HeapService } from '../../services/heap_service';
import type { EventProperties } from '../events/bloc_heap_event';
import type { CheckoutChoices } from './checkout_choices';

export const productsIn = (cart: Cart | undefined): string =>
  (cart?.presentItems ?? []).map(({ productUrl }) => productUrl).join(',');

/** Returns analytics properties that the tap on "Buy" and the placed order have in common. */
export const checkoutProperties = (
  bloc: CheckoutChoices,
  cart: Cart | undefined,
): EventProperties => ({
  shipping_address_id: cart?.shippingAddressId?.toString(),
  billing_address_id: cart?.billingAddressId?.toString(),
  preorder_address_id: bloc.preorderShippingAddressId?.toString(),
  products: productsIn(cart),
  num_cart_items: cart?.presentItems.length.toString(),
  total_bottles: cart?.totalNumberOfBottles?.toString(),
  is_gift_order: String(bloc.isGiftOrder),
});

export function trackOrder(
  bloc: CheckoutChoices,
  cart: Cart | undefined,
  { carrierName, formattedAmountCharged, order }: OrderPlacedResponse,
): void {
  HeapService.instance().track('order_placed', {
    properties: () => ({
      ...checkoutProperties(bloc, cart),
      amount_charged: formattedAmountCharged,
      carrier: carrierName,
      order_id: order?.id?.toString(),
      used_account_balance: order?.formattedUsedAccountBalance,
      shipping_price: order?.formattedShippingPrice,
      sorvin_discount: order?.formattedSorvinDiscount,
      cost_of_wine: order?.formattedCostOfWine,
      status: order?.formattedStatus,
      total_paid: order?.formattedTotalPaid,
      total_price: order?.formattedTotalPrice,
      signature_required: String(bloc.signatureRequired),
      has_gift_message: String(Boolean(bloc.giftMessage)),
    }),
  });
}

import type { Query } from '../../shared/web_address';
import type { CheckoutChoices } from './checkout_choices';

/** What the back end has to know of an order: everything that the checkout shows. */
export function orderQuery(bloc: CheckoutChoices, paymentReference: string | undefined): Query {
  const { checkout, deliveryInstructionText, giftMessage, isGiftOrder } = bloc;
  const { cart, selectedShippingAddress } = checkout ?? {};
  const deliveryInstructionId =
    bloc.selectedDeliveryInstructionId ?? selectedShippingAddress?.deliveryInstructionId;
  return {
    ...(deliveryInstructionId !== undefined && { deliveryInstructionId }),
    ...(deliveryInstructionText?.trim() && {
      addDeliveryInstructions: true,
      deliveryInstructionText,
    }),
    ...(cart?.selectedMethod && { shipmentMethodCode: cart.selectedMethod }),
    shippingAddressId: cart?.shippingAddressId,
    billingAddressId: cart?.billingAddressId,
    creditCardId: cart?.cardId,
    cartId: cart?.id,
    ...(isGiftOrder && { giftMessage, isGiftOrder }),
    ...(paymentReference !== undefined && { paymentReference }),
    ...(cart?.hasPreorderItems && { preorderShippingAddressId: bloc.preorderShippingAddressId }),
  };
}

import type { Query } from '../../shared/url';
import type { CheckoutChoices } from './checkout_choices';

/** Returns the parameters of an order, with everything that the customer can choose in the checkout. */
export function orderQuery(bloc: CheckoutChoices, paymentReference: string | undefined): Query {
  const { checkout, homeDeliveryAddress, giftMessage, isGiftOrder, signatureRequired } = bloc;
  const { cart } = checkout ?? {};
  const safePlace = signatureRequired ? undefined : bloc.selectedDeliveryInstruction;
  const deliveryInstructionId =
    homeDeliveryAddress && (safePlace?.id ?? homeDeliveryAddress.deliveryInstructionId);
  const deliveryInstructionText = signatureRequired
    ? undefined
    : homeDeliveryAddress?.deliveryInstructionText;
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

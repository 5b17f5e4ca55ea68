import type { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';

const textOf = (value: number | undefined) => (value === undefined ? undefined : String(value));

/** Returns the body of a sign-up request. The back end expects strings, except for the quantity. */
export function signupBody(event: SubscriptionEventPostSubscription): object {
  const { values } = event;
  const { addressId, dynamicCaseProductId, subscriptionProduct } = values;
  const [usualFrequency] = subscriptionProduct?.frequency ?? [];
  return {
    subscriptionId: String(event.offerId ?? null),
    quantity: event.quantity,
    frequency: textOf(values.frequency ?? usualFrequency?.frequency),
    productIdentifier: textOf(event.productIdentifier),
    productId: textOf(values.productId),
    productIdentifierTypeId: textOf(
      values.productIdentifierTypeId ?? subscriptionProduct?.productIdentifierTypeId,
    ),
    dynamicCaseProductId: textOf(dynamicCaseProductId),
    sendSignupOrder: dynamicCaseProductId === undefined ? undefined : 'true',
    pricePointId: textOf(values.pricePointId),
    shipAddressId: textOf(addressId),
    billAddressId: textOf(addressId),
    creditCardId: textOf(values.cardId),
  };
}

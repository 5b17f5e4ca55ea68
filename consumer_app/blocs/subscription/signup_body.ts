import type { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';

const textOf = (value: number | undefined) => (value === undefined ? undefined : String(value));

/** A sign-up as the back end reads it: all but the quantity as texts, and nothing that is not known. */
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

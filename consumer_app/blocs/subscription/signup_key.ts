import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';

const reservationSuffix = 'once';

/** Returns a text that identifies the offer and the product of a sign-up. The text can be stored on the device. */
export const signupKeyOf = ({
  isReservation,
  offerId,
  productIdentifier,
}: SubscriptionEventPostSubscription): string =>
  [offerId, productIdentifier, isReservation ? reservationSuffix : ''].join('/');

export const isReservationKey = (signupKey: string): boolean =>
  signupKey.endsWith(`/${reservationSuffix}`);

/**
 * True if the sign-up can have created this subscription. Also compares the products, since all reservations of wines
 * share one offer.
 */
export function matchesSignup(signupKey: string, subscription: CustomerSubscription): boolean {
  const [offerId, productIdentifier] = signupKey.split('/');
  const {
    isCancelled,
    productIdentifier: subscribedProduct = productIdentifier,
    subscriptionId,
  } = subscription;
  return (
    !isCancelled &&
    String(subscriptionId) === offerId &&
    (productIdentifier === '' || String(subscribedProduct) === productIdentifier)
  );
}

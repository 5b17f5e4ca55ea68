import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';

const once = 'once';

/** Returns a text that identifies the offer and the product of a sign-up. The text can be stored on the device. */
export const wishOf = ({
  isReservation,
  offerId,
  productIdentifier,
}: SubscriptionEventPostSubscription): string =>
  [offerId, productIdentifier, isReservation ? once : ''].join('/');

/** True if the sign-up is a reservation. A customer can have only one for each product. */
export const isForOnce = (wish: string): boolean => wish.endsWith(`/${once}`);

/**
 * True if the sign-up can have created this subscription. Compares the products, too, since all reservations share one
 * offer.
 */
export function fulfils(wish: string, subscription: CustomerSubscription): boolean {
  const [offerId, productIdentifier] = wish.split('/');
  const {
    isCancelled,
    productIdentifier: found = productIdentifier,
    subscriptionId,
  } = subscription;
  return (
    !isCancelled &&
    String(subscriptionId) === offerId &&
    (productIdentifier === '' || String(found) === productIdentifier)
  );
}

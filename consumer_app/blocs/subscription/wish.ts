import type { CustomerSubscription } from '../../model/subscription/customer_subscription';
import type { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';

const once = 'once';

/** What a sign-up is for, as a text that can be kept while the app is closed. */
export const wishOf = ({
  isReservation,
  offerId,
  productIdentifier,
}: SubscriptionEventPostSubscription): string =>
  [offerId, productIdentifier, isReservation ? once : ''].join('/');

/** Of what is put aside, customers need no second subscription. */
export const isForOnce = (wish: string): boolean => wish.endsWith(`/${once}`);

/** All wines that can be put aside share one offer, so their subscriptions differ by the wine alone. */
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

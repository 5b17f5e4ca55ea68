import type { CustomerState } from '../customer_state.ts';
import { seedItems } from '../seed/items.ts';
import type { CustomerSubscription } from '../subscriptions/customer_subscription.ts';

/** Returns the active subscriptions for which `isLinked` is true, such as those that use a certain card. */
export function linkedSubscriptions(
  { subscriptions }: CustomerState,
  isLinked: (subscription: CustomerSubscription) => boolean,
) {
  const linked = subscriptions.filter(
    (subscription) => !subscription.isCancelled && isLinked(subscription),
  );
  return {
    isLinkedToSubscription: linked.length > 0,
    linkedCustomerSubscriptions: linked.map(({ id, itemUrl, offer, frequency, quantity }) => ({
      id,
      subscriptionName: offer.name,
      productName: seedItems.find(({ urlString }) => urlString === itemUrl)?.name,
      frequency,
      quantity,
    })),
  };
}

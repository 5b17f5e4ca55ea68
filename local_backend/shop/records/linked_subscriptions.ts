import type { CustomerState } from '../customer_state.ts';
import { seedItems } from '../seed/items.ts';
import type { HeldSubscription } from '../subscriptions/held_subscription.ts';

/** Returns the active subscriptions for which `isLinked` is true, such as those that use a certain card. */
export function linkedSubscriptions(
  { subscriptions }: CustomerState,
  isLinked: (held: HeldSubscription) => boolean,
) {
  const linked = subscriptions.filter((held) => !held.isCancelled && isLinked(held));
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

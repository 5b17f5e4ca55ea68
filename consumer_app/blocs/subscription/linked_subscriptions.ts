import { LinkedSubscription } from '../../model/subscription/linked_subscription';
import { SubscriptionService } from '../../services/subscription_service';
import type { Caller } from '../bloc_event_state_base';

/**
 * Loads the customer's subscriptions, and returns the active ones that use a certain card or address. `id` is the id of
 * the card or address, and `fields` are the fields of a subscription that can contain it. Returns `undefined` after a
 * failure, which the customer has already seen.
 */
export async function findLinkedSubscriptions(
  id: number | undefined,
  fields: readonly string[],
  caller: Caller,
): Promise<LinkedSubscription[] | undefined> {
  const all = await SubscriptionService.instance().readSubscriptions(caller, {
    allowReauthCancel: 'inPlace',
  });
  return all
    ?.filter(({ isCancelled }) => !isCancelled)
    .filter((each) =>
      Object.entries(each).some(([name, value]) => fields.includes(name) && value === id),
    )
    .map(({ frequency, id: ownId, productName, quantity, subscriptionName }) => {
      return new LinkedSubscription({
        id: ownId,
        frequency,
        productName,
        quantity,
        subscriptionName,
      });
    });
}

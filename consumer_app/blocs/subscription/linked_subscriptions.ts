import { LinkedSubscription } from '../../model/subscription/linked_subscription';
import { SubscriptionService } from '../../services/subscription_service';
import type { Caller } from '../bloc_event_state_base';

/**
 * Returns the running subscriptions that use the card or address with this `id`. Call it if the record of the card or
 * address doesn't list them. `names` are the fields of a subscription that can hold the `id`. Returns `undefined` after
 * a failure, which the customer has already seen.
 */
export async function findLinked(
  id: number | undefined,
  names: readonly string[],
  caller: Caller,
): Promise<LinkedSubscription[] | undefined> {
  const all = await SubscriptionService.instance().readSubscriptions(caller, {
    allowReauthCancel: 'inPlace',
  });
  return all
    ?.filter(({ isCancelled }) => !isCancelled)
    .filter((each) =>
      Object.entries(each).some(([name, value]) => names.includes(name) && value === id),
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

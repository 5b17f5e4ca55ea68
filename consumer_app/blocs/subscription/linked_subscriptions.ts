import { LinkedSubscription } from '../../model/subscription/linked_subscription';
import { SubscriptionService } from '../../services/subscription_service';
import type { Caller } from '../bloc_event_state_base';

/**
 * The subscriptions that a card or an address has, where its own record leaves them out. Nothing when they could not be
 * read, which the customer has been told. The names are those of the values that stand for it.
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

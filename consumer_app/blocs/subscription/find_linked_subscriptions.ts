import { LinkedSubscription } from '../../model/subscription/linked_subscription';
import { SubscriptionService } from '../../services/subscription_service';
import type { Caller } from '../bloc_event_state_base';

/**
 * Returns the customer's active subscriptions that use the card or address with this `id`. `fields` are the fields that
 * can contain the id, such as `creditCardId`. If loading fails, reports that and returns `undefined`.
 */
export async function findLinkedSubscriptions(
  id: number | undefined,
  fields: readonly string[],
  caller: Caller,
): Promise<LinkedSubscription[] | undefined> {
  const all = await SubscriptionService.instance().readSubscriptions(caller, {
    allowReauthCancel: 'resend',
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

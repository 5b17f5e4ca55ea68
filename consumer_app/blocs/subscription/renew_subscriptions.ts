import { SubscriptionEventFetch } from '../events/bloc_subscription_event';
import { SubscriptionBloc } from '../subscription_bloc';

/** After the customer's addresses or cards have changed: subscriptions that were loaded before offer the same ones. */
export function renewSubscriptions(): void {
  const bloc = SubscriptionBloc.instance();
  if (bloc.subscriptionsResponse) bloc.emitEvent(new SubscriptionEventFetch(true));
}

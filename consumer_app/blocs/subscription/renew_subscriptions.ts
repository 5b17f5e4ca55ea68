import { SubscriptionEventFetch } from '../events/bloc_subscription_event';
import { SubscriptionBloc } from '../subscription_bloc';

/** After the customer's addresses, cards or wine plan have changed: what was loaded before shows the same ones. */
export function renewSubscriptions(): void {
  const bloc = SubscriptionBloc.instance();
  if (bloc.subscriptionsResponse) bloc.emitEvent(new SubscriptionEventFetch(true));
}

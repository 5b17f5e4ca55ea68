import { followUp } from '../../shared/event_origin';
import type { BlocEvent } from '../bloc_event_state_base';
import { SubscriptionEventFetch } from '../events/bloc_subscription_event';
import { SubscriptionBloc } from '../subscription_bloc';

/**
 * Reloads the subscriptions, if they were loaded before. Call this after a change of the customer's addresses, cards or
 * wine plan, which are loaded together with the subscriptions.
 */
export function renewSubscriptions(cause: BlocEvent): void {
  const bloc = SubscriptionBloc.instance();
  if (bloc.subscriptionsResponse) bloc.emitEvent(followUp(new SubscriptionEventFetch(true), cause));
}

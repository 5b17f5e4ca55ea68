import { SubscriptionEventGetSubscription } from '../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { Product } from '../../model/product/product';

/**
 * A bloc for one reservation, which tells of no other one. It belongs to no view: what was sent is answered, and
 * can be tried again, when the sheet has gone.
 */
export function beginReservation(product: Product): SubscriptionBloc {
  const bloc = new SubscriptionBloc();
  bloc.begin(new SubscriptionEventGetSubscription(product));
  return bloc;
}

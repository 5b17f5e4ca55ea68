import { SubscriptionEventGetSubscription } from '../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { Product } from '../../model/product/product';

/**
 * Creates a bloc for a single reservation. It belongs to no view, so that the reservation is completed, and can be
 * retried, after the sheet has closed.
 */
export function beginReservation(product: Product): SubscriptionBloc {
  const bloc = new SubscriptionBloc();
  bloc.begin(new SubscriptionEventGetSubscription(product));
  return bloc;
}

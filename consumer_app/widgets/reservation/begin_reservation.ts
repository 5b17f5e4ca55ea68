import { SubscriptionEventGetSubscription } from '../../blocs/events/bloc_subscription_event';
import { SubscriptionBloc } from '../../blocs/subscription_bloc';
import type { Product } from '../../model/product/product';

/**
 * Creates a bloc that makes one reservation. No view disposes the bloc, so the reservation is completed, and can be
 * retried, even after the sheet has closed.
 */
export function beginReservation(product: Product): SubscriptionBloc {
  const bloc = new SubscriptionBloc();
  bloc.begin(new SubscriptionEventGetSubscription(product));
  return bloc;
}

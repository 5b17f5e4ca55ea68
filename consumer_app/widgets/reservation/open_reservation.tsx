import { SubscriptionEventPostSubscription } from '../../blocs/events/bloc_signup_event';
import { offerToReserve } from '../../model/subscription/reservable';
import { showVariableModalBottomSheet } from '../sheet/variable_height_modal';
import { beginReservation } from './begin_reservation';
import type { ReservationProps } from './show_reservation';
import { StelvoReservePage } from './stelvo_reserve_page';

export function openReservation({ caseQuantity, product, quantity }: ReservationProps): void {
  const { subscriptionProduct } = offerToReserve(product);
  const { bottleQuantity } = subscriptionProduct?.subscriptionProductMetadata ?? {};
  const bloc = beginReservation(product);
  const reserve = () =>
    bloc.emitEvent(new SubscriptionEventPostSubscription(quantity, offerToReserve(product)));
  void showVariableModalBottomSheet(() => (
    <StelvoReservePage
      bloc={bloc}
      product={product}
      caseQuantity={caseQuantity ?? bottleQuantity?.toString()}
      reserve={reserve}
    />
  ));
}

import type { Order } from '../../model/orders/order';
import { OrderDetail } from '../../model/orders/order_detail';
import { AuthService } from '../../services/auth_service';
import { PendingOrder, PendingOrderService } from '../../services/pending_order_service';
import { RecentOrdersService } from '../../services/recent_orders_service';
import { CheckoutEventFetch } from '../events/bloc_checkout_event';
import type { CheckoutEventPlaceOrder } from '../events/bloc_checkout_event';
import type { CheckoutState } from '../states/bloc_checkout_state';
import type { CheckoutChoices } from './checkout_choices';
import type { CheckoutLoader } from './checkout_loader';
import { basketLines, orderText } from './ordered_basket';
import { pollOptions } from './order_polling';

interface Preparation {
  /** The order that may be sent now. Without it none may. */
  pending?: PendingOrder | undefined;
  /** An earlier order that was given up, and was made after all. */
  turnedUp?: Order;
  /** How the checkout came when it was loaded once more. */
  checkoutState?: CheckoutState | undefined;
  hasChanged?: boolean;
}

/**
 * Finds out which order is the latest before this one, and whether the back end would still sell what the
 * customer has seen: the basket can have changed on another device, or while the bank checked the card.
 */
export async function prepareOrder(
  event: CheckoutEventPlaceOrder,
  bloc: CheckoutChoices,
  loader: CheckoutLoader,
  former: PendingOrder | undefined,
): Promise<Preparation> {
  const found: Preparation = {};
  found.pending = await PendingOrderService.instance().begin(async () => {
    const latest = await RecentOrdersService.instance().fetchLatestOrder(
      OrderDetail,
      { event, bloc },
      pollOptions,
    );
    const { order } = latest.detail ?? {};
    if (order && former?.canTurnUp && former.isMadeAs(order)) found.turnedUp = order;
    if (found.turnedUp || latest.state.hasNetworkFailure) return undefined;

    const method = bloc.checkout?.cart?.selectedMethod;
    found.checkoutState = await loader.load(new CheckoutEventFetch(method));
    if (!found.checkoutState?.isLoaded) return undefined;
    const { threeDSecureSettings } = bloc.checkout ?? {};
    const lacksBankCheck = threeDSecureSettings?.enabled && event.paymentReference === undefined;
    found.hasChanged = lacksBankCheck || orderText(bloc) !== event.seen;
    if (found.hasChanged) return undefined;
    return new PendingOrder({
      customerId: AuthService.instance().customer?.id,
      sentAt: Date.now(),
      basket: basketLines(bloc.checkout?.cart),
      formerId: order?.id,
      formerDate: order?.createDate?.getTime(),
    });
  });
  return found;
}

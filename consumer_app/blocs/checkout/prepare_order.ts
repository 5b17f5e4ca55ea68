import type { Order } from '../../model/orders/order';
import { OrderDetail } from '../../model/orders/order_detail';
import { AuthService } from '../../services/auth_service';
import { PendingOrder, PendingOrderService } from '../../services/pending_order_service';
import { RecentOrdersService } from '../../services/recent_orders_service';
import { inheritOrigin } from '../../shared/event_origin';
import { CheckoutEventFetch } from '../events/bloc_checkout_event';
import type { CheckoutEventPlaceOrder } from '../events/bloc_checkout_event';
import type { CheckoutState } from '../states/bloc_checkout_state';
import type { CheckoutChoices } from './checkout_choices';
import type { CheckoutLoader } from './checkout_loader';
import { basketLines, orderFingerprint } from './ordered_basket';
import { pollOptions } from './order_polling';

interface Preparation {
  /** The order to send, or `undefined` if the app must not order. */
  pending?: PendingOrder | undefined;
  /** An earlier order that was reported as failed, but was placed after all. */
  delayedOrder?: Order;
  /** The state of the checkout after its reload. */
  checkoutState?: CheckoutState | undefined;
  hasChanged?: boolean;
}

/**
 * Checks that the checkout is still what the customer saw: it may have changed on another device, or during the bank's
 * card check. Also loads the latest order, so that the app can recognise the new one after a lost response.
 */
export async function prepareOrder(
  event: CheckoutEventPlaceOrder,
  bloc: CheckoutChoices,
  loader: CheckoutLoader,
  previousOrder: PendingOrder | undefined,
): Promise<Preparation> {
  const preparation: Preparation = {};
  preparation.pending = await PendingOrderService.instance().begin(async () => {
    const latest = await RecentOrdersService.instance().fetchLatestOrder(
      OrderDetail,
      { event, bloc },
      pollOptions,
    );
    const { order } = latest.detail ?? {};
    if (order && previousOrder?.canStillArrive && previousOrder.matches(order))
      preparation.delayedOrder = order;
    if (preparation.delayedOrder || latest.state.hasNetworkFailure) return undefined;

    const method = bloc.checkout?.cart?.selectedMethod;
    preparation.checkoutState = await loader.load(
      inheritOrigin(new CheckoutEventFetch(method), event),
    );
    if (!preparation.checkoutState?.isLoaded) return undefined;
    const { threeDSecureSettings } = bloc.checkout ?? {};
    const lacksBankCheck = threeDSecureSettings?.enabled && event.paymentReference === undefined;
    preparation.hasChanged = lacksBankCheck || orderFingerprint(bloc) !== event.shownOrder;
    if (preparation.hasChanged) return undefined;
    return new PendingOrder({
      customerId: AuthService.instance().customer?.id,
      sentAt: Date.now(),
      basket: basketLines(bloc.checkout?.cart),
      formerId: order?.id,
      formerDate: order?.createDate?.getTime(),
    });
  });
  return preparation;
}

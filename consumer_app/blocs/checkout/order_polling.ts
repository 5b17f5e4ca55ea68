import type { Order } from '../../model/orders/order';
import { OrderDetail } from '../../model/orders/order_detail';
import { orderTimeLimit } from '../../services/checkout_service';
import type { Failure } from '../../services/http/result';
import { PendingOrderService } from '../../services/pending_order_service';
import type { PendingOrder } from '../../services/pending_order_service';
import { RecentOrdersService } from '../../services/recent_orders_service';
import type { Caller } from '../bloc_event_state_base';
import { pollUntil, timeLeftOf } from '../../shared/poll_until';

/**
 * Options for loading the latest order. The customer is waiting for the result, so a request without a response fails
 * after 10 s.
 */
export const pollOptions = { allowReauthCancel: true, timeLimit: 10_000, noRetryOnTimeout: true };

async function checkForOrder(
  pending: PendingOrder,
  caller: Caller,
): Promise<Order | 'none' | Failure['status']> {
  let failure: Failure['status'] | undefined;
  const { detail, state } = await RecentOrdersService.instance().fetchLatestOrder(
    OrderDetail,
    caller,
    {
      ...pollOptions,
      onFailure({ status }) {
        failure = status;
      },
    },
  );
  if (detail?.order && pending.matches(detail.order)) return detail.order;
  return state.hasNetworkFailure ? (failure ?? 'lost') : 'none';
}

/**
 * Polls until the order is found. If there is none, returns `none` after the time limit. Returns `settled` if another
 * open checkout has found the result, or the customer has signed out. Returns `unknown` if the app could not check, for
 * example while offline.
 */
export async function pollForOrder(
  pending: PendingOrder,
  caller: Caller,
  timeLimit = orderTimeLimit,
): Promise<Order | 'none' | 'unknown' | 'settled'> {
  const timeLeft = timeLeftOf(timeLimit, pending.sentAt ?? 0);
  const outcome = await pollUntil(timeLeft, async (isLast) => {
    const found = await checkForOrder(pending, caller);
    if (!PendingOrderService.instance().isUnresolved(pending)) return 'settled';
    if (typeof found === 'object') return found;
    if (found === 'sessionExpired') return 'unknown';
    return isLast && found === 'none' ? 'none' : undefined;
  });
  return outcome ?? 'unknown';
}

import type { Order } from '../../model/orders/order';
import { OrderDetail } from '../../model/orders/order_detail';
import { orderTimeLimit } from '../../services/checkout_service';
import type { Failure } from '../../services/http/result';
import { PendingOrderService } from '../../services/pending_order_service';
import type { PendingOrder } from '../../services/pending_order_service';
import { RecentOrdersService } from '../../services/recent_orders_service';
import type { Caller } from '../bloc_event_state_base';
import { pollUntil, timeLeftOf } from '../../shared/poll_until';

/** Whoever waits for an order learns soon that there is no connection. */
export const pollOptions = { allowReauthCancel: true, timeLimit: 10_000, noRetryOnTimeout: true };

async function look(
  pending: PendingOrder,
  caller: Caller,
): Promise<Order | 'none' | Failure['status']> {
  let failure: Failure['status'] | undefined;
  const { detail, state } = await RecentOrdersService.instance().fetchLatestOrder(
    OrderDetail,
    caller,
    {
      ...pollOptions,
      reportFailure({ status }) {
        failure = status;
      },
    },
  );
  if (detail?.order && pending.isMadeAs(detail.order)) return detail.order;
  return state.hasNetworkFailure ? (failure ?? 'lost') : 'none';
}

/**
 * Looks for an order that got no answer. The back end can still be at work on it, so there is none only
 * when a look after the full time limit finds none. `settled`: somebody else has found out.
 */
export async function pollForOrder(
  pending: PendingOrder,
  caller: Caller,
  timeLimit = orderTimeLimit,
): Promise<Order | 'none' | 'unknown' | 'settled'> {
  const timeLeft = timeLeftOf(timeLimit, pending.sentAt ?? 0);
  const outcome = await pollUntil(timeLeft, async (isLast) => {
    const found = await look(pending, caller);
    if (!PendingOrderService.instance().isOpen(pending)) return 'settled';
    if (typeof found === 'object') return found;
    if (found === 'sessionExpired') return 'unknown';
    return isLast && found === 'none' ? 'none' : undefined;
  });
  return outcome ?? 'unknown';
}

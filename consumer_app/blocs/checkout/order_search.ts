import type { Order } from '../../model/orders/order';
import { orderTimeLimit } from '../../services/checkout_service';
import type { Failure } from '../../services/http/reply_checks';
import { PendingOrderService } from '../../services/pending_order_service';
import type { PendingOrder } from '../../services/pending_order_service';
import { RecentOrdersService } from '../../services/recent_orders_service';
import type { Caller } from '../bloc_event_state_base';

const shortestPause = 1_000;
const longestPause = 8_000;

/** Whoever waits for an order learns soon that there is no connection. */
export const lookOptions = { allowReauthCancel: true, timeLimit: 10_000, endsOnTimeOut: true };

const pause = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

async function look(pending: PendingOrder, caller: Caller): Promise<Order | 'none' | Failure> {
  let failure: Failure | undefined;
  const { detail, state } = await RecentOrdersService.instance().fetchLatestOrder(caller, {
    ...lookOptions,
    onFailure: (found) => {
      failure = found;
      return false;
    },
  });
  if (detail?.order && pending.isMadeAs(detail.order)) return detail.order;
  return state.hasNetworkFailure ? (failure ?? 'lost') : 'none';
}

/**
 * Looks for an order that got no answer. The back end can still be at work on it, so there is none only
 * when a look after the full time limit finds none. `settled`: somebody else has found out.
 */
export async function searchOrder(
  pending: PendingOrder,
  caller: Caller,
  timeLimit = orderTimeLimit,
): Promise<Order | 'none' | 'unknown' | 'settled'> {
  const { sentAt = 0 } = pending;
  // The clock may have been set back since, which must not prolong the search.
  const timeLeft = Math.min(sentAt + timeLimit - Date.now(), timeLimit);
  const end = Date.now() + timeLeft;
  for (let nextPause = shortestPause; ; nextPause = Math.min(nextPause * 2, longestPause)) {
    const isLastLook = Date.now() >= end;
    const found = await look(pending, caller);
    if (!PendingOrderService.instance().isOpen(pending)) return 'settled';
    if (typeof found === 'object') return found;
    if (found === 'sessionExpired') return 'unknown';
    if (isLastLook) return found === 'none' ? 'none' : 'unknown';
    await pause(Math.max(0, Math.min(nextPause, end - Date.now())));
  }
}

import { RecentOrdersService } from '../../services/recent_orders_service';
import { BasketBloc } from '../basket_bloc';
import { BasketEventFetch } from '../events/bloc_basket_event';
import { FreeBottleEventFetch } from '../events/bloc_free_bottle_event';
import { HeapEventSetNewExisting } from '../events/bloc_heap_event';
import { FreeBottleBloc } from '../free_bottle_bloc';
import { HeapBloc } from '../heap_bloc';

/** Removes the outdated basket from the screen, then reloads it in the background. */
export function reloadBasket(): void {
  const load = { showFetching: true, isAfterOrder: true, skipIfRecent: false, isSilent: true };
  BasketBloc.instance().emitEvent(new BasketEventFetch(load));
}

/** Reloads what an order has changed, such as the basket and the free samples. */
export function applyOrder(): void {
  RecentOrdersService.placedOrders++;
  HeapBloc.instance().emitEvent(new HeapEventSetNewExisting());
  reloadBasket();
  // Reload the free samples: one that was part of the order is no longer on offer.
  const samples = new FreeBottleEventFetch({ skipIfRecent: false, isSilent: true });
  FreeBottleBloc.instance().emitEvent(samples);
}

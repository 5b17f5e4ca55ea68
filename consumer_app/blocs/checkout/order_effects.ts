import { RecentOrdersService } from '../../services/recent_orders_service';
import { BasketBloc } from '../basket_bloc';
import { BasketEventFetch } from '../events/bloc_basket_event';
import { FreeBottleEventFetch } from '../events/bloc_free_bottle_event';
import { HeapEventSetNewExisting } from '../events/bloc_heap_event';
import { FreeBottleBloc } from '../free_bottle_bloc';
import { HeapBloc } from '../heap_bloc';

/** Other pages still show what was in it before. Whoever has paid hears of no failure. */
export function reloadBasket(): void {
  const load = { showFetching: true, isBought: true, skipIfRecent: false, isSilent: true };
  BasketBloc.instance().emitEvent(new BasketEventFetch(load));
}

/** What an order changes in the rest of the app. */
export function applyOrder(): void {
  RecentOrdersService.placedOrders++;
  HeapBloc.instance().emitEvent(new HeapEventSetNewExisting());
  reloadBasket();
  // A sample that went with the order is offered no more.
  const samples = new FreeBottleEventFetch({ skipIfRecent: false, isSilent: true });
  FreeBottleBloc.instance().emitEvent(samples);
}

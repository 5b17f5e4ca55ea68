import { TrackedOrder } from '../model/orders/tracked_order';
import { RecentOrdersService } from '../services/recent_orders_service';
import { jsonModel, record } from '../shared/json_model';
import { BlocEvent, BlocEventStateBase } from './bloc_event_state_base';
import { absent, blocState } from './bloc_state';

export class TrackedOrderEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

class TrackedOrderState extends blocState({ order: absent<TrackedOrder>() }) {}

class TrackedOrderDetail extends jsonModel({ order: record(() => TrackedOrder) }) {}

/** Loads the latest order for the home tab. Separate from `RecentOrdersBloc`, whose code isn't loaded at launch. */
export class TrackedOrderBloc extends BlocEventStateBase<
  TrackedOrderEventFetch,
  TrackedOrderState
> {
  protected async *eventHandler(event: TrackedOrderEventFetch) {
    const caller = { event, bloc: this };
    const service = RecentOrdersService.instance();
    const { detail } = await service.fetchLatestOrder(TrackedOrderDetail, caller);
    yield new TrackedOrderState({ order: detail?.order });
  }
}

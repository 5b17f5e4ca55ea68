import type { OrderOption } from '../../model/orders/order_option';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads the customer's orders of one kind: regular orders, unless `orderOption` says otherwise. */
export class RecentOrdersEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly orderOption?: OrderOption) {
    super();
  }
}

export class RecentOrdersEventFetchLatest extends BlocEvent {
  protected readonly _kind = 'fetchLatest';
}

export class RecentOrdersEventFetchPreorders extends BlocEvent {
  protected readonly _kind = 'fetchPreorders';
}

export class RecentOrdersEventFetchMarketplace extends BlocEvent {
  protected readonly _kind = 'fetchMarketplace';
}

export class RecentOrdersEventFetchOrder extends BlocEvent {
  protected readonly _kind = 'fetchOrder';

  constructor(readonly orderId: number) {
    super();
  }
}

export type RecentOrdersEvent =
  | RecentOrdersEventFetch
  | RecentOrdersEventFetchLatest
  | RecentOrdersEventFetchPreorders
  | RecentOrdersEventFetchMarketplace
  | RecentOrdersEventFetchOrder;

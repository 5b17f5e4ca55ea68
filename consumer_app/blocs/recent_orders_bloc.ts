import type { MarketplaceBid } from '../model/orders/marketplace_bid';
import type { Order } from '../model/orders/order';
import { OrderDetail } from '../model/orders/order_detail';
import { OrderOption } from '../model/orders/order_option';
import type { Preorder } from '../model/orders/preorder';
import {
  MarketplaceResponse,
  PreordersResponse,
  RecentOrdersResponse,
} from '../model/orders/recent_orders_response';
import { HeapService } from '../services/heap_service';
import { callBackEnd, quietly } from '../services/http/back_end_call';
import type { CheckOptions } from '../services/http/reply_checks';
import { RecentOrdersService } from '../services/recent_orders_service';
import { inTime } from '../shared/http_client';
import { path } from '../shared/web_address';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  RecentOrdersEventFetch,
  RecentOrdersEventFetchLatest,
  RecentOrdersEventFetchMarketplace,
  RecentOrdersEventFetchOrder,
  RecentOrdersEventFetchPreorders,
} from './events/bloc_recent_orders_event';
import type { RecentOrdersEvent } from './events/bloc_recent_orders_event';
import { RecentOrdersState } from './states/bloc_recent_orders_state';
import { Answers } from './pieces/answers';

type RequestOptions = Pick<CheckOptions, 'onFailure'>;

const patience = 3_000;

const present = <T>(entries: readonly (T | undefined)[] = []): T[] =>
  entries.filter((entry) => entry !== undefined);

/** What the customer has ordered. Each page that shows orders has one of its own. */
export class RecentOrdersBloc extends BlocEventStateBase<RecentOrdersEvent, RecentOrdersState> {
  latestOrder: OrderDetail | undefined;
  orders: Order[] | undefined;
  preorders: Preorder[] | undefined;
  marketplaceBids: MarketplaceBid[] | undefined;
  /** The kind of order that was asked for last: its list is the one to show. */
  orderOption: OrderOption | undefined;
  private readonly loads = new Answers();
  private latestOrderFetched = false;

  protected async *eventHandler(event: RecentOrdersEvent) {
    if (event instanceof RecentOrdersEventFetch) yield* this.fetch(event);
    else if (event instanceof RecentOrdersEventFetchLatest) yield* this.fetchLatest(event);
    else if (event instanceof RecentOrdersEventFetchPreorders) {
      yield* this.fetchList(OrderOption.preorders, async (options) => {
        const reply = await callBackEnd({ event, bloc: this }, 'get', path`customer/preorders`, {
          ...options,
          read: (data) => PreordersResponse.fromJson(data),
        });
        return reply && (this.preorders = present(reply.preOrders));
      });
    } else if (event instanceof RecentOrdersEventFetchMarketplace) {
      yield* this.fetchList(OrderOption.marketplace, async (options) => {
        const address = path`customer/marketplacebids`;
        const reply = await callBackEnd({ event, bloc: this }, 'get', address, {
          ...options,
          read: (data) => MarketplaceResponse.fromJson(data),
        });
        return reply && (this.marketplaceBids = present(reply.marketplaceBids));
      });
    } else if (event instanceof RecentOrdersEventFetchOrder) yield* this.fetchOrder(event);
    else event satisfies never;
  }

  protected override failureState(): RecentOrdersState {
    return new RecentOrdersState({ hasNetworkFailure: true });
  }

  private async *fetch(event: RecentOrdersEventFetch) {
    if (event.orderOption === OrderOption.marketplace) {
      this.emitEvent(new RecentOrdersEventFetchMarketplace());
    } else if (event.orderOption === OrderOption.preorders) {
      this.emitEvent(new RecentOrdersEventFetchPreorders());
    } else yield* this.fetchList(OrderOption.orders, (options) => this.loadOrders(event, options));
  }

  /** Only the list that was asked for last says anything: the customer has left the others again. */
  private async *fetchList(
    option: OrderOption,
    load: (options: RequestOptions) => Promise<unknown[] | undefined>,
  ) {
    const { isLatest } = this.loads.begin();
    this.orderOption = option;
    // Before the first state, so that the request leaves while the page is still being rendered.
    const loading = load({ onFailure: isLatest });
    yield new RecentOrdersState({ isFetching: true });
    const list = await loading;
    if (!isLatest()) return;
    yield list ? new RecentOrdersState({ itemCount: list.length }) : this.failureState();
  }

  private async loadOrders(
    event: RecentOrdersEventFetch,
    options: RequestOptions,
  ): Promise<Order[] | undefined> {
    const caller = { event, bloc: this };
    const list = callBackEnd(caller, 'get', path`customer/orders/recent`, {
      ...options,
      read: (data) => RecentOrdersResponse.fromJson(data),
    });
    // The back end's list can lack an order that was placed just now.
    const addition =
      this.latestOrder?.order?.id === undefined
        ? RecentOrdersService.instance().fetchLatestOrder(OrderDetail, caller, quietly)
        : undefined;
    const reply = await list;
    if (!reply) return undefined;
    const orders = present(reply.orders);
    // It may be in the list already, which is not kept back for long.
    const found = addition && (await inTime(patience, addition));
    this.latestOrder = found?.detail ?? this.latestOrder;
    const latest = this.latestOrder?.order;
    if (latest?.id !== undefined && !orders.some(({ id }) => id === latest.id)) {
      orders.unshift(latest);
      HeapService.instance().track('add_previous_order_to_order_history');
    }
    if (orders.length > 0) {
      HeapService.instance().track('fetch_recent_orders', {
        properties: () => ({ order_ids: orders.map(({ id }) => id).join(',') }),
      });
    }
    return (this.orders = orders);
  }

  private async *fetchLatest(event: RecentOrdersEventFetchLatest) {
    if (!this.latestOrderFetched) {
      yield new RecentOrdersState({ isFetching: true });
      const { detail, state } = await RecentOrdersService.instance().fetchLatestOrder(OrderDetail, {
        event,
        bloc: this,
      });
      if (state.hasNetworkFailure) {
        yield this.failureState();
        return;
      }
      this.latestOrderFetched = true;
      this.latestOrder = detail ?? this.latestOrder;
    }
    yield new RecentOrdersState({ orderDetail: this.latestOrder });
  }

  private async *fetchOrder(event: RecentOrdersEventFetchOrder) {
    yield new RecentOrdersState({ isFetching: true });
    const address = path`v1/customer/orders/${String(event.orderId)}`;
    const orderDetail = await callBackEnd({ event, bloc: this }, 'get', address, {
      read: (data) => OrderDetail.fromJson(data),
    });
    yield orderDetail ? new RecentOrdersState({ orderDetail }) : this.failureState();
  }
}

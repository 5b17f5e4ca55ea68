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
import { callBackEnd, silent } from '../services/http/back_end_call';
import { reportIf } from '../services/http/result';
import type { ReportOptions } from '../services/http/result';
import { RecentOrdersService } from '../services/recent_orders_service';
import { resultWithin } from '../shared/http_client';
import { path } from '../shared/url';
import { definedItems } from '../shared/defined_items';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import {
  RecentOrdersEventFetch,
  RecentOrdersEventFetchLatest,
  RecentOrdersEventFetchMarketplace,
  RecentOrdersEventFetchOrder,
  RecentOrdersEventFetchPreorders,
} from './events/bloc_recent_orders_event';
import type { RecentOrdersEvent } from './events/bloc_recent_orders_event';
import { RequestSequence } from './pieces/request_sequence';
import { Loadable } from './pieces/loadable';

const latestOrderTimeLimit = 3_000;

/** Loads the customer's orders. Each page that shows orders has its own bloc. */
export class RecentOrdersBloc extends BlocEventStateBase<RecentOrdersEvent, FieldsChanged> {
  /** The customer's latest order. If they have never ordered, `latestOrder.value.order` is `undefined`. */
  readonly latestOrder = new Loadable<OrderDetail>();
  /** The order that `RecentOrdersEventFetchOrder` has loaded. */
  readonly order = new Loadable<Order>();
  readonly orders = new Loadable<readonly Order[]>();
  readonly preorders = new Loadable<readonly Preorder[]>();
  readonly marketplaceBids = new Loadable<readonly MarketplaceBid[]>();
  /** The kind of orders that the customer has selected, and whose list is shown. */
  orderOption: OrderOption | undefined;
  private readonly listRequests = new RequestSequence();

  protected async *eventHandler(event: RecentOrdersEvent) {
    if (event instanceof RecentOrdersEventFetch) yield* this.fetch(event);
    else if (event instanceof RecentOrdersEventFetchLatest) yield* this.fetchLatest(event);
    else if (event instanceof RecentOrdersEventFetchPreorders) {
      yield* this.fetchList(OrderOption.preorders, this.preorders, async (options) => {
        const response = await callBackEnd({ event, bloc: this }, 'get', path`customer/preorders`, {
          ...options,
          read: (data) => PreordersResponse.fromJson(data),
        });
        return response && definedItems(response.preOrders);
      });
    } else if (event instanceof RecentOrdersEventFetchMarketplace) {
      yield* this.fetchList(OrderOption.marketplace, this.marketplaceBids, async (options) => {
        const address = path`customer/marketplacebids`;
        const response = await callBackEnd({ event, bloc: this }, 'get', address, {
          ...options,
          read: (data) => MarketplaceResponse.fromJson(data),
        });
        return response && definedItems(response.marketplaceBids);
      });
    } else if (event instanceof RecentOrdersEventFetchOrder) yield* this.fetchOrder(event);
    else event satisfies never;
  }

  private async *fetch(event: RecentOrdersEventFetch) {
    if (event.orderOption === OrderOption.marketplace) {
      this.emitEvent(new RecentOrdersEventFetchMarketplace());
    } else if (event.orderOption === OrderOption.preorders) {
      this.emitEvent(new RecentOrdersEventFetchPreorders());
    } else {
      const load = (options: ReportOptions) => this.loadOrders(event, options);
      yield* this.fetchList(OrderOption.orders, this.orders, load);
    }
  }

  private fetchList<T>(
    option: OrderOption,
    list: Loadable<readonly T[]>,
    load: (options: ReportOptions) => Promise<readonly T[] | undefined>,
  ) {
    this.orderOption = option;
    // Show no error if this request fails after the customer has switched to another list.
    const { isLatest } = this.listRequests.begin();
    return list.load(
      () => load({ onFailure: reportIf(isLatest) }),
      () => new FieldsChanged(),
    );
  }

  private async loadOrders(
    event: RecentOrdersEventFetch,
    options: ReportOptions,
  ): Promise<Order[] | undefined> {
    const caller = { event, bloc: this };
    const listRequest = callBackEnd(caller, 'get', path`customer/orders/recent`, {
      ...options,
      read: (data) => RecentOrdersResponse.fromJson(data),
    });
    // The back end's list can lack an order that was just placed, so load the latest order, too.
    const latestOrderRequest =
      this.latestOrder.value?.order?.id === undefined
        ? RecentOrdersService.instance().fetchLatestOrder(OrderDetail, caller, silent)
        : undefined;
    const response = await listRequest;
    if (!response) return undefined;
    const orders = definedItems(response.orders);
    // Wait at most 3 s for the latest order, as the list may already include it.
    const latestOrderResponse =
      latestOrderRequest && (await resultWithin(latestOrderTimeLimit, latestOrderRequest));
    this.latestOrder.value = latestOrderResponse?.detail ?? this.latestOrder.value;
    const latest = this.latestOrder.value?.order;
    if (latest?.id !== undefined && !orders.some(({ id }) => id === latest.id)) {
      orders.unshift(latest);
      HeapService.instance().track('add_previous_order_to_order_history');
    }
    if (orders.length > 0) {
      HeapService.instance().track('fetch_recent_orders', {
        properties: () => ({ order_ids: orders.map(({ id }) => id).join(',') }),
      });
    }
    return orders;
  }

  private async *fetchLatest(event: RecentOrdersEventFetchLatest) {
    if (this.latestOrder.value) return;
    const caller = { event, bloc: this };
    yield* this.latestOrder.load(
      async () => {
        const service = RecentOrdersService.instance();
        const { detail, state } = await service.fetchLatestOrder(OrderDetail, caller);
        return state.hasNetworkFailure ? undefined : (detail ?? new OrderDetail());
      },
      () => new FieldsChanged(),
    );
  }

  private fetchOrder(event: RecentOrdersEventFetchOrder) {
    const address = path`v1/customer/orders/${String(event.orderId)}`;
    return this.order.load(
      () =>
        callBackEnd({ event, bloc: this }, 'get', address, {
          read: (data) => OrderDetail.fromJson(data).order,
        }),
      () => new FieldsChanged(),
    );
  }
}

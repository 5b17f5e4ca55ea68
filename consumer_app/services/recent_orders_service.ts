import type { Caller } from '../blocs/bloc_event_state_base';
import { HeapEventAddUserProperties } from '../blocs/events/bloc_heap_event';
import { HeapBloc } from '../blocs/heap_bloc';
import { NetworkState } from '../blocs/states/network_state';
import type { TrackedOrder } from '../model/orders/tracked_order';
import { record } from '../shared/json_model';
import { path } from '../shared/url';
import { HeapService } from './heap_service';
import { callBackEnd } from './http/back_end_call';
import type { GetOptions } from './http/request_options';
import type { ReportOptions } from './http/result';

interface LatestOrder<Detail> {
  /** The response with the latest order. `undefined` if the customer has never ordered, or if the request failed. */
  readonly detail?: Detail;
  readonly state: NetworkState;
}

export class RecentOrdersService {
  /** The number of orders placed since launch. When this changes, reload the latest order. */
  static placedOrders = 0;
  private static readonly shared = new RecentOrdersService();

  static instance(): RecentOrdersService {
    return this.shared;
  }

  /**
   * Returns the customer's latest order. `Record` is the class that parses the response, with only the fields that the
   * caller needs.
   */
  async fetchLatestOrder<Detail extends { order?: TrackedOrder }>(
    Record: new () => Detail,
    caller: Caller,
    options: GetOptions & ReportOptions = {},
  ): Promise<LatestOrder<Detail>> {
    const detail = await callBackEnd<Detail | 'none'>(
      caller,
      'get',
      path`v1/customer/orders/last`,
      {
        ...options,
        codes: { 404: () => 'none' },
        read: record(() => Record),
      },
    );
    if (!detail) return { state: new NetworkState({ hasNetworkFailure: true }) };
    if (detail === 'none') {
      HeapBloc.instance().emitEvent(new HeapEventAddUserProperties({ new_existing: 'new' }));
      return { state: new NetworkState() };
    }
    const { order } = detail;
    if (order?.status !== undefined) {
      HeapService.instance().track('fetch_latest_order', {
        properties: () => ({
          id: order.id?.toString(),
          status: order.status,
          tracking_url: order.trackingUrl,
        }),
      });
    }
    return { detail, state: new NetworkState({ isLoaded: true }) };
  }
}

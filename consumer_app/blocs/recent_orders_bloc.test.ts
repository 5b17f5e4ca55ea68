import { OrderOption } from '../model/orders/order_option';
import { scriptedBackEnd } from '../testing/back_end';
import { statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  RecentOrdersEventFetch,
  RecentOrdersEventFetchLatest,
  RecentOrdersEventFetchOrder,
} from './events/bloc_recent_orders_event';
import { RecentOrdersBloc } from './recent_orders_bloc';

const latestOrderCall = 'GET v1/customer/orders/last';
const recentOrdersCall = 'GET customer/orders/recent';

test('loads the lists of orders, marketplace bids and pre-orders, and a single order', async () => {
  await localShop();
  const bloc = new RecentOrdersBloc();
  await statesAfter(bloc, new RecentOrdersEventFetch());
  expect(bloc.orders.value).toHaveLength(2);
  const [latest, older] = bloc.orders.value!;
  expect(latest?.trackingUrls).toHaveLength(3);

  await statesAfter(bloc, new RecentOrdersEventFetch(OrderOption.marketplace));
  expect(bloc.marketplaceBids.value).toHaveLength(2);
  await statesAfter(bloc, new RecentOrdersEventFetch(OrderOption.preorders));
  expect(bloc.preorders.value).toEqual([]);
  await statesAfter(bloc, new RecentOrdersEventFetchOrder(older!.id!));
  expect(bloc.order.value?.id).toBe(older!.id);
});

test.each([
  ['first if the list lacks it', [null, { id: 1 }], { id: 2 }, [2, 1], 1],
  ['in its position if the list has it', [{ id: 3 }, { id: 2 }], { id: 2 }, [3, 2], 0],
  ['not at all if there is none', [], undefined, [], 0],
])('shows the latest order %s', async (_, orders, order, ids, additions) => {
  const { tracked } = scriptedBackEnd({
    [recentOrdersCall]: { data: { orders } },
    [latestOrderCall]: order ? { data: { order } } : { status: 404 },
  });
  const bloc = new RecentOrdersBloc();
  await statesAfter(bloc, new RecentOrdersEventFetch());
  expect(bloc.orders.value?.map(({ id }) => id)).toEqual(ids);
  const added = { eventName: 'add_previous_order_to_order_history' };
  expect(
    tracked.filter((event) => 'eventName' in event && event.eventName === added.eventName),
  ).toHaveLength(additions);
});

test('shows the list of orders within 4 s, even if the latest order is still loading', async () => {
  jest.useFakeTimers();
  const { holdResponses } = await localShop();
  holdResponses(latestOrderCall);
  const bloc = new RecentOrdersBloc();
  bloc.emitEvent(new RecentOrdersEventFetch());
  await jest.advanceTimersByTimeAsync(4_000);
  expect(bloc.orders.value).toHaveLength(2);
  jest.useRealTimers();
});

test('keeps showing the selected kind of orders when the list of another kind loads late', async () => {
  const { holdResponses } = await localShop();
  const release = holdResponses(recentOrdersCall);
  const bloc = new RecentOrdersBloc();
  await statesAfter(bloc, new RecentOrdersEventFetch());
  await statesAfter(bloc, new RecentOrdersEventFetch(OrderOption.preorders));
  await release(0);
  expect([bloc.preorders.value, bloc.orderOption]).toEqual([[], OrderOption.preorders]);
  expect(bloc.orders.value).toHaveLength(2);
});

test('shows no error if a stale request fails', async () => {
  const { responses, holdResponses, reports } = await localShop({
    [recentOrdersCall]: { status: 500 },
  });
  const release = holdResponses(recentOrdersCall);
  const bloc = new RecentOrdersBloc();
  await statesAfter(bloc, new RecentOrdersEventFetch());
  await statesAfter(bloc, new RecentOrdersEventFetch(OrderOption.preorders));
  delete responses[recentOrdersCall];
  await statesAfter(bloc, new RecentOrdersEventFetch());
  await release(0);
  expect(bloc.orders).toMatchObject({ value: { length: 2 }, hasFailed: false });
  expect(reports).toEqual([]);
});

test('reloads the latest order after a failure, but not if the customer has never ordered', async () => {
  const { responses, calls } = scriptedBackEnd({ [latestOrderCall]: { status: 500 } });
  const bloc = new RecentOrdersBloc();
  const fetch = new RecentOrdersEventFetchLatest();
  await statesAfter(bloc, fetch);
  expect(bloc.latestOrder.hasFailed).toBe(true);
  responses[latestOrderCall] = { status: 404 };
  await statesAfter(bloc, fetch);
  expect(bloc.latestOrder).toMatchObject({ value: { order: undefined }, hasFailed: false });
  calls.length = 0;
  await statesAfter(bloc, fetch);
  expect(calls).toEqual([]);
});

test('reports an invalid order as a failure', async () => {
  scriptedBackEnd({ 'GET v1/customer/orders/7': { data: { order: { createDate: 'today' } } } });
  const bloc = new RecentOrdersBloc();
  await statesAfter(bloc, new RecentOrdersEventFetchOrder(7));
  expect(bloc.order).toMatchObject({ value: undefined, hasFailed: true });
});

import { SubscriptionPricePoint } from '../model/subscription/subscription_price_point';
import { SubscriptionSplitType } from '../model/subscription/subscription_split_type';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { WineCellaroEventFetchFirstCase } from './events/bloc_wine_cellaro_event';
import { WineCellaroBloc } from './wine_cellaro_bloc';

const [pageCall, buildCall, priceCall] = [
  'GET content/assortment',
  'POST v1/dynamic-customer-case.json',
  'POST customer/temporary-cart',
];
const offerCall = 'GET subscriptions/WINE_CELLARO/code';
const upTo10 = new SubscriptionPricePoint({ id: 5 });
const above15 = new SubscriptionPricePoint({ id: 8 });

test('loads a first case with its price and its product id', async () => {
  await localShop();
  const bloc = new WineCellaroBloc();
  await statesAfter(bloc, new WineCellaroEventFetchFirstCase(6, upTo10));
  const { firstCase, tempCart } = bloc.offer.value!;
  expect(firstCase.id).toBe(tempCart.presentItems[0]?.productId);
  expect(firstCase.data?.reduce((sum, { quantity = 0 }) => sum + quantity, 0)).toBe(6);
});

test.each<[string, Record<string, ResponseOrHandler>, SubscriptionPricePoint, string[]]>([
  ['its product is unknown', { [pageCall]: { status: 404 } }, upTo10, [pageCall]],
  ['no wines match the price', {}, above15, [pageCall, buildCall]],
  [
    'loading its price fails',
    { [priceCall]: noResponse },
    upTo10,
    [pageCall, buildCall, priceCall],
  ],
  [
    'loading the subscription fails',
    { [offerCall]: noResponse },
    upTo10,
    [pageCall, buildCall, priceCall],
  ],
])('offers no first case when %s', async (_, responses, pricePoint, expected) => {
  const { calls } = await localShop(responses);
  const event = new WineCellaroEventFetchFirstCase(6, pricePoint);
  const bloc = new WineCellaroBloc();
  await statesAfter(bloc, event);
  expect(bloc.offer).toMatchObject({ value: undefined, hasFailed: true });
  const sentCalls = calls
    .map((call) => call.replace(/\?.*/, ''))
    .filter((call) => call !== offerCall);
  expect(sentCalls).toEqual(expected);
});

test('keeps a loaded first case when a stale request fails', async () => {
  const { responses, holdResponses } = await localShop();
  const bloc = new WineCellaroBloc();
  responses[buildCall] = { status: 500 };
  const release = holdResponses(buildCall);
  bloc.emitEvent(new WineCellaroEventFetchFirstCase(6, upTo10));
  await settled();
  delete responses[buildCall];
  const reds = SubscriptionSplitType.fromJson({
    quantity: 6,
    definedSplitType: { code: 'BIG_RED' },
  });
  await statesAfter(bloc, new WineCellaroEventFetchFirstCase(6, upTo10, [reds]));
  await release(0);
  const styles = bloc.offer.value?.firstCase.data?.map(({ product }) => product?.wineStyle);
  expect(new Set(styles)).toEqual(new Set(['Big Red']));
});

test('loads the first case on a reopened page, even if the request of the closed page is still in flight', async () => {
  const { holdResponses, reports } = await localShop();
  const release = holdResponses(buildCall);
  const closedBloc = new WineCellaroBloc();
  await statesAfter(closedBloc, new WineCellaroEventFetchFirstCase(12, upTo10));
  closedBloc.dispose();
  const bloc = new WineCellaroBloc();
  await statesAfter(bloc, new WineCellaroEventFetchFirstCase(6, upTo10));
  await release(0);
  await release(1);
  expect(bloc.offer.value).toBeDefined();
  expect(reports).toEqual([]);
});

import { SubscriptionWinesResponse } from '../model/subscription/subscription_wines_response';
import { endLifetime } from '../shared/singletons';
import type { ResponseOrHandler } from '../testing/back_end';
import { noResponse } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { HomeEventFetchPromo, HomeEventSetNextCase } from './events/bloc_home_event';
import { HomePromo } from './home/home_promos';
import { HomeBloc } from './home_bloc';

const call = (contentPath: string) =>
  `GET content/assortment?contentPath=${encodeURIComponent(contentPath)}`;
const promotion = (name: string) => call(`app-promotions/${name}.html`);

const editorsOrder = ['autumn-reds', 'full-case', 'tasting-notes', 'meet-the-makers', 'thank-you'];

/** Returns a promotion after a delay. */
const promotionAfter =
  (title: string, delay: number): ResponseOrHandler =>
  () =>
    new Promise((resolve) => {
      const objects = [{ name: 'title', labelText: title, objectType: 's' }];
      setTimeout(() => resolve({ data: { objects } }), delay);
    });

const titles = ({ promos }: HomeBloc) =>
  promos?.flatMap((promo) => (promo.kind === HomePromo.web ? promo.item.title : []));

const noSubscriptions = { 'GET account/subscriptions': { data: {} } };

async function refreshed(responses: Record<string, ResponseOrHandler>) {
  const shop = await localShop({ ...noSubscriptions, ...responses });
  jest.useFakeTimers();
  const bloc = new HomeBloc();
  const refresh = (time: number) => {
    bloc.emitEvent(new HomeEventFetchPromo());
    return jest.advanceTimersByTimeAsync(time);
  };
  return { ...shop, bloc, refresh };
}

afterEach(() => {
  jest.useRealTimers();
  endLifetime('customer');
});

test('loads promotions in parallel, and shows them in the editors’ order', async () => {
  const slowPromotions = editorsOrder.map((name, index): [string, ResponseOrHandler] => [
    promotion(name),
    promotionAfter(name, 1000 - 100 * index),
  ]);
  const { bloc, refresh } = await refreshed(Object.fromEntries(slowPromotions));
  await refresh(950);
  expect(titles(bloc)).toBeUndefined();
  await jest.advanceTimersByTimeAsync(50);
  expect(titles(bloc)).toEqual(editorsOrder);
  expect([bloc.webBanner?.title, bloc.currentState?.isLoaded]).toEqual([
    'A case that is packed already',
    true,
  ]);
});

test('shows the loaded promotions after 5 s, and adds a slower one at the end', async () => {
  const { bloc, refresh } = await refreshed({
    [promotion('autumn-reds')]: promotionAfter('late', 9000),
    [promotion('full-case')]: { status: 500 },
  });
  await refresh(4900);
  expect(titles(bloc)).toBeUndefined();
  await jest.advanceTimersByTimeAsync(200);
  expect(titles(bloc)).toHaveLength(3);
  await jest.advanceTimersByTimeAsync(5000);
  expect(titles(bloc)?.at(-1)).toBe('late');
});

test('keeps the newest promotions when a refresh fails or a stale response arrives', async () => {
  const { responses, bloc, refresh } = await refreshed({
    [promotion('autumn-reds')]: promotionAfter('old', 3000),
  });
  await refresh(100);
  responses[promotion('autumn-reds')] = promotionAfter('new', 100);
  await refresh(200);
  expect(titles(bloc)?.[0]).toBe('new');
  await jest.advanceTimersByTimeAsync(5000);
  expect(titles(bloc)?.[0]).toBe('new');

  responses[call('app-web-promos-v2.html')] = noResponse;
  await refresh(1000);
  expect(titles(bloc)?.[0]).toBe('new');
});

test("shows free samples before the editors' promotions, or last if the samples take more than 5 s to load", async () => {
  const kinds = () => bloc.promos?.map(({ kind }) => kind);
  const { ownResponse, responses, bloc, refresh } = await refreshed({});
  await refresh(100);
  expect(kinds()?.indexOf(HomePromo.freeBottle)).toBe(0);

  responses['GET customer/free-bottle-detail/all'] = (request) =>
    new Promise((resolve) => void setTimeout(() => resolve(ownResponse(request)), 7000));
  endLifetime('customer');
  const slow = new HomeBloc();
  slow.emitEvent(new HomeEventFetchPromo());
  await jest.advanceTimersByTimeAsync(5100);
  expect(slow.promos).toHaveLength(1 + editorsOrder.length);
  await jest.advanceTimersByTimeAsync(2000);
  expect(slow.promos?.at(-1)?.kind).toBe(HomePromo.freeBottle);
  expect(slow.currentState?.isLoaded).toBe(true);
});

test('shows a group deal after the free samples in the carousel, or last if the deal takes long to load', async () => {
  const { freeBottle, marketplace, web } = HomePromo;
  const kinds = () => bloc.promos?.slice(0, 3).map(({ kind }) => kind);
  const { responses, bloc, control, ownResponse, refresh, reports, tracked } = await refreshed({});
  const respondAfter =
    (delay: number): ResponseOrHandler =>
    (request) =>
      new Promise((resolve) => void setTimeout(() => resolve(ownResponse(request)), delay));
  responses['GET pitch/latest'] = respondAfter(500);
  await refresh(400);
  expect(bloc.currentState?.isLoaded).toBe(true);
  expect(kinds()).toEqual([freeBottle, web, web]);
  await jest.advanceTimersByTimeAsync(200);
  expect(kinds()).toEqual([freeBottle, marketplace, web]);
  expect(JSON.stringify(tracked)).toContain('showing_promo');

  // Next, open the home tab with a group deal that takes three seconds to load. By then, the customer may have seen all
  // other pages of the carousel, so the deal comes last.
  endLifetime('customer');
  responses['GET pitch/latest'] = respondAfter(3000);
  const slow = new HomeBloc();
  slow.emitEvent(new HomeEventFetchPromo());
  await jest.advanceTimersByTimeAsync(3100);
  expect(slow.promos?.at(-1)?.kind).toBe(marketplace);

  for (const latest of ['toCome', 'failed', 'none']) {
    await control('deal', { latest });
    await refresh(6000);
    expect(kinds()).toEqual([freeBottle, web, web]);
  }
  expect(reports).toEqual([]);
});

test('shows the next case of a subscription first in the carousel, and removes it when the shop locks the case', async () => {
  const slowCase = 'GET v2/account/subscriptions/880001/wines';
  const { responses, bloc, ownResponse, refresh } = await refreshed({});
  delete responses['GET account/subscriptions'];
  const respondAfter =
    (delay: number): ResponseOrHandler =>
    (request) =>
      new Promise((resolve) => void setTimeout(() => resolve(ownResponse(request)), delay));
  responses[slowCase] = responses['GET v2/account/subscriptions/880002/wines'] = respondAfter(800);
  await refresh(900);
  const { vellaraNextCaseReady: ready } = HomePromo;
  expect(bloc.promos?.filter(({ kind }) => kind === ready)).toEqual([bloc.promos?.[0]]);

  // Reload this case twice: after the customer has swapped a bottle, and after the shop has locked the case.
  const [first] = bloc.nextCases;
  const newer = (state: string) => {
    const nextCase = SubscriptionWinesResponse.fromJson({
      customerSubscription: { id: first?.item.customerSubscription?.id },
      batchMembership: { batchRun: { casesStatusCode: state } },
      batchCase: { batchCaseLines: [{ quantity: 1 }] },
    });
    bloc.emitEvent(new HomeEventSetNextCase(nextCase));
    return nextCase;
  };
  const visible = newer('VISIBLE');
  await jest.advanceTimersByTimeAsync(1);
  expect(bloc.promos?.[0]?.item).toBe(visible);
  newer('LOCKED');
  await jest.advanceTimersByTimeAsync(1);
  expect(bloc.promos?.[0]?.kind).toBe(HomePromo.freeBottle);
});

test('requests no next case for a subscription without an id', async () => {
  const customerSubscriptionList = [{ statusCode: 'Active', subscriptionName: 'Wine Cellaro' }];
  const { bloc, calls, refresh } = await refreshed({
    'GET account/subscriptions': { data: { customerSubscriptionList } },
  });
  await refresh(1000);
  expect(bloc.currentState?.isLoaded).toBe(true);
  expect(JSON.stringify(calls)).not.toContain('/wines');
});

test('reports an invalid list of promotions once, and shows the rest of the home tab', async () => {
  const objects = [{ name: 'promo', labelText: 'app-promotions/autumn-reds.html' }];
  const { bloc, refresh, reports } = await refreshed({
    [call('app-web-promos-v2.html')]: { data: { objects } },
  });
  await refresh(1000);
  expect(bloc.promos?.map(({ kind }) => kind)).toEqual([
    HomePromo.freeBottle,
    HomePromo.marketplace,
  ]);
  expect([bloc.webBanner?.title, bloc.currentState?.isLoaded]).toEqual([
    'A case that is packed already',
    true,
  ]);
  expect(reports).toHaveLength(1);
});

test('shows an error and no promotions without a connection', async () => {
  const { bloc, refresh } = await refreshed({
    'GET content/assortment': noResponse,
    'GET customer/free-bottle-detail/all': noResponse,
  });
  await refresh(1000);
  expect(bloc.promos).toEqual([]);
  expect(bloc.currentState).toMatchObject({ isLoaded: true, hasNetworkFailure: true });
});

test("applies the editors' rules for the home tab in order, up to the first invalid rule", async () => {
  const texts = [
    ['showHomeShelves', 'False'],
    ['animationPath', 'all.json'],
    ['animationHeight', '40'],
    ['animationPhoneHeight', '20'],
    ['animationContainerHeight', 'high'],
    ['showHomeShelves', 'false'],
  ];
  const objects = texts.map(([name, labelText]) => ({ name, labelText, objectType: 's' }));
  const { bloc, refresh, tracked } = await refreshed({
    [call('app-home-page-rules.html')]: { data: { objects } },
  });
  await refresh(1000);
  const { rules } = bloc;
  expect(rules.showHomeShelves).toBe(true);
  expect(rules.animation({ width: 390, height: 844 })).toEqual({ path: 'all.json', height: 20 });
  expect(rules.animation({ width: 1180, height: 820 })).toEqual({ path: 'all.json', height: 40 });
  expect(JSON.stringify(tracked)).toContain('home_shelves_test_error');
});

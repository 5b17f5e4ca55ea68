import { statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  RecommendedEventFetch,
  RecommendedEventFilterChange,
  RecommendedEventRefreshCache,
} from './events/bloc_recommended_event';
import { RecommendedBloc } from './recommended_bloc';

const next = () => new RecommendedEventFetch({ reset: false });
const anew = () => new RecommendedEventFetch({ reset: true });
const recommendations = 'GET products/recommendations';

async function loadedBloc(options: { cacheResults?: boolean } = {}) {
  const shop = await localShop();
  const bloc = new RecommendedBloc(options);
  await statesAfter(bloc, anew());
  const requests = () =>
    shop.calls
      .splice(0)
      .flatMap((call) => new RegExp(`^${recommendations}\\?(.*)`).exec(call)?.[1] ?? []);
  const names = () => bloc.products?.map(({ urlString }) => urlString);
  return { ...shop, bloc, names, requests };
}

test('loads each page of recommendations once, and ends after the last one', async () => {
  const { bloc, names, requests } = await loadedBloc();
  const usual = 'preferenceLevel=LIKE&limit=10&filterPreviousPurchases=true';
  expect(requests()).toEqual([usual]);
  const first = names()!;
  expect(first.length).toBeGreaterThan(5);

  bloc.emitEvent(next());
  await statesAfter(bloc, next());
  expect(requests()).toEqual([expect.stringMatching(`^${usual}&startFrom=\\d+$`)]);
  expect(names()!.slice(0, first.length)).toEqual(first);

  while (bloc.list.hasMore) await statesAfter(bloc, next());
  expect(new Set(names()).size).toBe(names()!.length);
  requests();
  expect(await statesAfter(bloc, next())).toEqual([]);
  expect(requests()).toEqual([]);
});

test("leaves out products that can't be bought, and loads another page if none is left", async () => {
  const { answers, bloc, names } = await loadedBloc();
  const page = (productId: number, lastProductId?: number) => ({
    data: { recommendations: [null, { productId }], lastProductId },
  });
  answers[recommendations] = ({ url }) => (url.includes('startFrom=1') ? page(2) : page(1, 1));
  answers['GET v1/products'] = ({ url }) => ({
    data: {
      products: url.includes('productIds=1')
        ? [{ urlString: 'sold-out', stockLevel: 0 }, { urlString: 'unknown' }]
        : [
            { urlString: 'dummy-product', stockLevel: 9 },
            { urlString: 'rioja', stockLevel: 1 },
          ],
    },
  });
  await statesAfter(bloc, anew());
  expect(names()).toEqual(['rioja']);
});

test('filters the recommendations by one category or one style at a time', async () => {
  const { bloc, requests } = await loadedBloc();
  const [red] = bloc.categoryFilters;
  const rose = bloc.styleFilters.find(({ value }) => value === 'ROSE');
  const chosen = () =>
    bloc.filterList.flatMap((row) => (typeof row !== 'string' && row.selected ? row.value : []));
  requests();

  for (const [filter, expected, query] of [
    [red, ['RED'], 'category=RED&preferenceLevel=LIKE'],
    [rose, ['ROSE'], 'style=ROSE&preferenceLevel=DISLIKE'],
    [rose, [], 'preferenceLevel=LIKE'],
    [red, ['RED'], 'category=RED&preferenceLevel=LIKE'],
    [undefined, [], 'preferenceLevel=LIKE'],
  ] as const) {
    await statesAfter(bloc, new RecommendedEventFilterChange(filter));
    expect([chosen(), bloc.products]).toEqual([expected, undefined]);
    await statesAfter(bloc, anew());
    expect(requests()).toEqual([expect.stringMatching(`^${query}`)]);
  }
});

test('ignores stale recommendations after the filter was changed', async () => {
  const { bloc, hold, names } = await loadedBloc();
  const first = names();
  const release = hold(recommendations);
  await statesAfter(bloc, next());
  await statesAfter(bloc, new RecommendedEventFilterChange());
  await statesAfter(bloc, anew());
  await release(0);
  expect([names(), bloc.list.isLoading]).toEqual([undefined, true]);
  await release(1);
  expect(names()).toEqual(first);
});

test('keeps cached recommendations on later visits, until the customer refreshes them', async () => {
  const { bloc, names, requests } = await loadedBloc({ cacheResults: true });
  const { length } = names()!;
  await statesAfter(bloc, next());
  expect(names()!.length).toBeGreaterThan(length);
  requests();
  await statesAfter(bloc, anew());
  expect(requests()).toEqual([]);
  await statesAfter(bloc, new RecommendedEventRefreshCache());
  expect(names()).toHaveLength(length);
});

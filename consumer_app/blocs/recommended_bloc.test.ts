import { statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  RecommendedEventFetch,
  RecommendedEventFilterChange,
  RecommendedEventRefreshCache,
} from './events/bloc_recommended_event';
import { RecommendedBloc } from './recommended_bloc';

const nextPage = () => new RecommendedEventFetch({ reset: false });
const reload = () => new RecommendedEventFetch({ reset: true });
const recommendations = 'GET products/recommendations';

async function loadedBloc(options: { cacheResults?: boolean } = {}) {
  const shop = await localShop();
  const bloc = new RecommendedBloc(options);
  await statesAfter(bloc, reload());
  const takeQueries = () =>
    shop.calls
      .splice(0)
      .flatMap((call) => new RegExp(`^${recommendations}\\?(.*)`).exec(call)?.[1] ?? []);
  const names = () => bloc.products?.map(({ urlString }) => urlString);
  return { ...shop, bloc, names, takeQueries };
}

test('loads each page of recommendations once, and ends after the last one', async () => {
  const { bloc, names, takeQueries } = await loadedBloc();
  const usualQuery = 'preferenceLevel=LIKE&limit=10&filterPreviousPurchases=true';
  expect(takeQueries()).toEqual([usualQuery]);
  const first = names()!;
  expect(first.length).toBeGreaterThan(5);

  bloc.emitEvent(nextPage());
  await statesAfter(bloc, nextPage());
  expect(takeQueries()).toEqual([expect.stringMatching(`^${usualQuery}&startFrom=\\d+$`)]);
  expect(names()!.slice(0, first.length)).toEqual(first);

  while (bloc.list.hasMore) await statesAfter(bloc, nextPage());
  expect(new Set(names()).size).toBe(names()!.length);
  takeQueries();
  expect(await statesAfter(bloc, nextPage())).toEqual([]);
  expect(takeQueries()).toEqual([]);
});

test("leaves out products that can't be bought, and loads another page if none is left", async () => {
  const { responses, bloc, names } = await loadedBloc();
  const page = (productId: number, lastProductId?: number) => ({
    data: { recommendations: [null, { productId }], lastProductId },
  });
  responses[recommendations] = ({ url }) => (url.includes('startFrom=1') ? page(2) : page(1, 1));
  responses['GET v1/products'] = ({ url }) => ({
    data: {
      products: url.includes('productIds=1')
        ? [{ urlString: 'sold-out', stockLevel: 0 }, { urlString: 'unknown' }]
        : [
            { urlString: 'dummy-product', stockLevel: 9 },
            { urlString: 'rioja', stockLevel: 1 },
          ],
    },
  });
  await statesAfter(bloc, reload());
  expect(names()).toEqual(['rioja']);
});

test('filters the recommendations by one category or one style at a time', async () => {
  const { bloc, takeQueries } = await loadedBloc();
  const [red] = bloc.categoryFilters;
  const rose = bloc.styleFilters.find(({ value }) => value === 'ROSE');
  const selectedValues = () =>
    bloc.filterList.flatMap((row) => (typeof row !== 'string' && row.selected ? row.value : []));
  takeQueries();

  for (const [filter, expected, query] of [
    [red, ['RED'], 'category=RED&preferenceLevel=LIKE'],
    [rose, ['ROSE'], 'style=ROSE&preferenceLevel=DISLIKE'],
    [rose, [], 'preferenceLevel=LIKE'],
    [red, ['RED'], 'category=RED&preferenceLevel=LIKE'],
    [undefined, [], 'preferenceLevel=LIKE'],
  ] as const) {
    await statesAfter(bloc, new RecommendedEventFilterChange(filter));
    expect([selectedValues(), bloc.products]).toEqual([expected, undefined]);
    await statesAfter(bloc, reload());
    expect(takeQueries()).toEqual([expect.stringMatching(`^${query}`)]);
  }
});

test('ignores stale recommendations after the filter was changed', async () => {
  const { bloc, holdResponses, names } = await loadedBloc();
  const first = names();
  const release = holdResponses(recommendations);
  await statesAfter(bloc, nextPage());
  await statesAfter(bloc, new RecommendedEventFilterChange());
  await statesAfter(bloc, reload());
  await release(0);
  expect([names(), bloc.list.isLoading]).toEqual([undefined, true]);
  await release(1);
  expect(names()).toEqual(first);
});

test('keeps cached recommendations on later visits, until the customer refreshes them', async () => {
  const { bloc, names, takeQueries } = await loadedBloc({ cacheResults: true });
  const { length } = names()!;
  await statesAfter(bloc, nextPage());
  expect(names()!.length).toBeGreaterThan(length);
  takeQueries();
  await statesAfter(bloc, reload());
  expect(takeQueries()).toEqual([]);
  await statesAfter(bloc, new RecommendedEventRefreshCache());
  expect(names()).toHaveLength(length);
});

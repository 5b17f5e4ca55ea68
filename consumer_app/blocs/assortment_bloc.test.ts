import { AssortmentType } from '../model/product/assortment_type';
import { scriptedBackEnd } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { statesAfter } from '../testing/bloc_states';
import { AssortmentBloc } from './assortment_bloc';
import {
  AssortmentEventFetch,
  AssortmentEventFetchNextPage,
  AssortmentEventRefreshCache,
} from './events/bloc_assortment_event';

const type = AssortmentType.BestSellers;
const callFor = (page: number) =>
  `GET wines/assortment?page=${page}&assortmentName=frontPageBestSellers`;
const productPage = (names: string[], moreToLoad: boolean) => ({
  data: { products: names.map((name) => ({ name })), moreToLoad },
});

const fetchFirst = new AssortmentEventFetch(type);
const fetchNext = new AssortmentEventFetchNextPage(type);

async function openedList(responses: Record<string, ResponseOrHandler>, cacheResults = false) {
  const backEnd = scriptedBackEnd({
    [callFor(0)]: productPage(['Rioja', 'Cava'], true),
    ...responses,
  });
  const bloc = new AssortmentBloc({ cacheResults });
  await statesAfter(bloc, fetchFirst);
  const list = bloc.listOf(type);
  const names = () => list.items?.map(({ name }) => name);
  return { ...backEnd, bloc, list, names };
}

test('loads a list of products page by page, up to the last page', async () => {
  const { bloc, calls, list, names } = await openedList({
    [callFor(1)]: productPage(['Port'], false),
  });
  bloc.emitEvent(fetchNext);
  await statesAfter(bloc, fetchNext);
  expect([names(), list.hasMore]).toEqual([['Rioja', 'Cava', 'Port'], false]);
  expect(calls).toEqual([callFor(0), callFor(1)]);
});

test.each([
  [{ data: { subscriptionProducts: [{ productIdentifier: 1, subscriptionId: 21 }] } }, [[21], []]],
  [{ status: 500 }, [undefined, undefined]],
])(
  'adds to each case on a shelf the subscriptions that the back end returns for it: %j',
  async (response, expected) => {
    const { calls, reports } = scriptedBackEnd({
      'GET wines/assortment': { data: { products: [{ productFamily: { id: 1 } }, {}] } },
      'GET customer/subscriptions/products': response,
    });
    const bloc = new AssortmentBloc();
    await statesAfter(bloc, new AssortmentEventFetch(AssortmentType.SVOCases));
    const found = bloc
      .listOf(AssortmentType.SVOCases)
      .items?.map((product) =>
        product.mobileSubscriptionProducts?.map((offer) => offer?.subscriptionId),
      );
    expect(found).toEqual(expected);
    expect(calls.at(-1)).toBe('GET customer/subscriptions/products?productFamilyIds=1');
    expect(reports).toEqual([]);
  },
);

test('keeps all loaded pages when a list is opened again, if `cacheResults` is set', async () => {
  const { bloc, calls, names } = await openedList(
    { [callFor(1)]: productPage(['Port'], true) },
    true,
  );
  await statesAfter(bloc, fetchNext);
  await statesAfter(bloc, fetchFirst);
  expect(names()).toEqual(['Rioja', 'Cava', 'Port']);
  expect(calls).toEqual([callFor(0), callFor(1)]);
});

test('keeps the loaded products when a refresh fails', async () => {
  const { responses, bloc, list, names } = await openedList(
    { [callFor(0)]: { status: 500 } },
    true,
  );
  expect([names(), list.hasFailed]).toEqual([undefined, true]);
  responses[callFor(0)] = productPage(['Rioja'], true);
  await statesAfter(bloc, fetchNext);
  expect([names(), list.hasFailed]).toEqual([['Rioja'], false]);

  responses[callFor(0)] = { status: 500 };
  await statesAfter(bloc, new AssortmentEventRefreshCache());
  expect([names(), list.hasFailed]).toEqual([['Rioja'], true]);
  responses[callFor(0)] = productPage(['Sherry'], false);
  await statesAfter(bloc, fetchNext);
  expect(names()).toEqual(['Sherry']);
});

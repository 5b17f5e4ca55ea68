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
const address = (page: number) =>
  `GET wines/assortment?page=${page}&assortmentName=frontPageBestSellers`;
const shelf = (names: string[], moreToLoad: boolean) => ({
  data: { products: names.map((name) => ({ name })), moreToLoad },
});

const first = new AssortmentEventFetch(type);
const next = new AssortmentEventFetchNextPage(type);

async function openedList(answers: Record<string, ResponseOrHandler>, cacheResults = false) {
  const backEnd = scriptedBackEnd({ [address(0)]: shelf(['Rioja', 'Cava'], true), ...answers });
  const bloc = new AssortmentBloc({ cacheResults });
  await statesAfter(bloc, first);
  const list = bloc.listOf(type);
  const names = () => list.items?.map(({ name }) => name);
  return { ...backEnd, bloc, list, names };
}

test('loads a list of products page by page, up to the last page', async () => {
  const { bloc, calls, list, names } = await openedList({ [address(1)]: shelf(['Port'], false) });
  bloc.emitEvent(next);
  await statesAfter(bloc, next);
  expect([names(), list.hasMore]).toEqual([['Rioja', 'Cava', 'Port'], false]);
  expect(calls).toEqual([address(0), address(1)]);
});

test.each([
  [{ data: { subscriptionProducts: [{ productIdentifier: 1, subscriptionId: 21 }] } }, [[21], []]],
  [{ status: 500 }, [undefined, undefined]],
])(
  'adds to each case on a shelf the subscriptions that the back end returns for it: %j',
  async (offers, expected) => {
    const { calls, reports } = scriptedBackEnd({
      'GET wines/assortment': { data: { products: [{ productFamily: { id: 1 } }, {}] } },
      'GET customer/subscriptions/products': offers,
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
  const { bloc, calls, names } = await openedList({ [address(1)]: shelf(['Port'], true) }, true);
  await statesAfter(bloc, next);
  await statesAfter(bloc, first);
  expect(names()).toEqual(['Rioja', 'Cava', 'Port']);
  expect(calls).toEqual([address(0), address(1)]);
});

test('keeps the loaded products when a refresh fails', async () => {
  const { answers, bloc, list, names } = await openedList({ [address(0)]: { status: 500 } }, true);
  expect([names(), list.hasFailed]).toEqual([undefined, true]);
  answers[address(0)] = shelf(['Rioja'], true);
  await statesAfter(bloc, next);
  expect([names(), list.hasFailed]).toEqual([['Rioja'], false]);

  answers[address(0)] = { status: 500 };
  await statesAfter(bloc, new AssortmentEventRefreshCache());
  expect([names(), list.hasFailed]).toEqual([['Rioja'], true]);
  answers[address(0)] = shelf(['Sherry'], false);
  await statesAfter(bloc, next);
  expect(names()).toEqual(['Sherry']);
});

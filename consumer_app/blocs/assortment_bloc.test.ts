import { AssortmentType } from '../model/product/assortment_type';
import { scriptedBackEnd } from '../testing/back_end';
import type { Answer, ScriptedReply } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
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

const fetching = expect.objectContaining({ isFetching: true, canLoadMore: undefined });
const loaded = expect.objectContaining({ isFetching: false, canLoadMore: true });
const failed = expect.objectContaining({ isFetching: false, canLoadMore: false });

const first = new AssortmentEventFetch(type, 0);
const next = new AssortmentEventFetchNextPage(type);

async function openedList(answers: Record<string, Answer>, cacheResults = false) {
  const backEnd = scriptedBackEnd({ [address(0)]: shelf(['Rioja', 'Cava'], true), ...answers });
  const bloc = new AssortmentBloc({ cacheResults });
  const states = await statesAfter(bloc, first);
  const names = () => bloc.getProducts(type)?.map(({ name }) => name);
  return { ...backEnd, bloc, states, names };
}

test('appends each page once, up to the last one', async () => {
  const { bloc, calls, names, states } = await openedList({ [address(1)]: shelf(['Port'], false) });
  expect(states).toEqual([fetching, loaded]);
  expect([names(), bloc.moreToLoad(type)]).toEqual([['Rioja', 'Cava'], true]);

  bloc.emitEvent(next);
  bloc.emitEvent(next);
  expect(await statesAfter(bloc, next)).toEqual([loaded]);
  expect([names(), bloc.moreToLoad(type)]).toEqual([['Rioja', 'Cava', 'Port'], false]);
  expect(calls).toEqual([address(0), address(1)]);
});

test('keeps what it has when a page fails, and takes that page at the next attempt', async () => {
  const { answers, bloc, calls, names } = await openedList({ [address(1)]: { status: 500 } });
  expect(await statesAfter(bloc, next)).toEqual([failed]);
  expect(names()).toEqual(['Rioja', 'Cava']);
  expect(await statesAfter(bloc, next)).toEqual([]);
  expect(calls).toHaveLength(2);

  answers[address(1)] = shelf(['Port'], false);
  const retry = new AssortmentEventFetch(type, 1);
  bloc.emitEvent(retry);
  expect(await statesAfter(bloc, retry)).toEqual([loaded, loaded]);
  expect(names()).toEqual(['Rioja', 'Cava', 'Port']);
});

test('a refresh drops the page that was still on its way', async () => {
  let answerLate: (reply: ScriptedReply) => void = () => {};
  const late = () => new Promise<ScriptedReply>((resolve) => (answerLate = resolve));
  const { answers, bloc, names } = await openedList({ [address(1)]: late });
  await statesAfter(bloc, next);

  answers[address(0)] = shelf(['Sherry'], true);
  bloc.emitEvent(new AssortmentEventRefreshCache());
  expect(await statesAfter(bloc, next)).toEqual([fetching, loaded]);
  answerLate(shelf(['Port'], false));
  await settled();
  expect([names(), bloc.moreToLoad(type)]).toEqual([['Sherry'], true]);

  answers[address(1)] = shelf(['Madeira'], false);
  await statesAfter(bloc, next);
  expect(names()).toEqual(['Sherry', 'Madeira']);
});

test.each([
  [{ data: { subscriptionProducts: [{ productIdentifier: 1, subscriptionId: 21 }] } }, [[21], []]],
  [{ status: 500 }, [undefined, undefined]],
])('cases to reserve come with what can be subscribed to: %j', async (offers, expected) => {
  const { calls, reports } = scriptedBackEnd({
    'GET wines/assortment': { data: { products: [{ productFamily: { id: 1 } }, {}] } },
    'GET customer/subscriptions/products': offers,
  });
  const bloc = new AssortmentBloc();
  await statesAfter(bloc, new AssortmentEventFetch(AssortmentType.SVOCases, 0));
  const found = bloc
    .getProducts(AssortmentType.SVOCases)
    ?.map((product) => product.mobileSubscriptionProducts?.map((offer) => offer?.subscriptionId));
  expect(found).toEqual(expected);
  expect(calls.at(-1)).toBe('GET customer/subscriptions/products?productFamilyIds=1');
  expect(reports).toEqual([]);
});

test('a shelf that comes back finds its pages, and goes on behind them', async () => {
  const { bloc, calls, names } = await openedList({ [address(1)]: shelf(['Port'], true) }, true);
  await statesAfter(bloc, next);
  await statesAfter(bloc, first);
  expect(names()).toEqual(['Rioja', 'Cava', 'Port']);
  expect(calls).toEqual([address(0), address(1)]);
});

test('a refresh keeps the products until others are there, also when it fails', async () => {
  const { answers, bloc, names } = await openedList({ [address(0)]: { status: 500 } }, true);
  expect([names(), bloc.hasFailed(type)]).toEqual([undefined, true]);
  answers[address(0)] = shelf(['Rioja'], true);
  await statesAfter(bloc, first);
  expect([names(), bloc.hasFailed(type)]).toEqual([['Rioja'], false]);

  answers[address(0)] = { status: 500 };
  await statesAfter(bloc, new AssortmentEventRefreshCache());
  expect([names(), bloc.moreToLoad(type)]).toEqual([['Rioja'], false]);
  answers[address(0)] = shelf(['Sherry'], false);
  await statesAfter(bloc, first);
  expect(names()).toEqual(['Sherry']);
});

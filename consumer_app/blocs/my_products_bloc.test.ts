import { flagsSet, settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  MyProductsEventFetch,
  MyProductsEventFetchMore,
  MyProductsEventRefreshCache,
  MyProductsType,
} from './events/bloc_my_products_event';
import { MyProductsBloc } from './my_products_bloc';

const call = 'GET customer/wines/ratings';
const margaret = { emailAddress: 'margaret.pell@example.com' };

test('shows only wines of the current list, even if a stale response for another list arrives', async () => {
  const { calls, holdResponses } = await localShop({}, margaret);
  const bloc = new MyProductsBloc();
  await statesAfter(bloc, new MyProductsEventFetch(MyProductsType.favourites, { search: 'a' }));
  const first = bloc.products.items!.length;
  const release = holdResponses(call);
  bloc.emitEvent(new MyProductsEventFetchMore());
  bloc.emitEvent(new MyProductsEventFetchMore());
  await settled();
  expect(calls).toEqual([
    `${call}?firstResult=0&filter=FAVOURITES&search=a`,
    `${call}?firstResult=${first}&filter=FAVOURITES&search=a`,
  ]);
  bloc.emitEvent(new MyProductsEventFetch(MyProductsType.wishlist));
  await settled();
  expect(bloc.products.items).toBeUndefined();
  await release(1);
  await release(0);
  expect(bloc.products).toMatchObject({ items: [], hasMore: false });
});

test('reloads all loaded pages when the customer refreshes the list of wines', async () => {
  await localShop({}, margaret);
  const bloc = new MyProductsBloc();
  await statesAfter(bloc, new MyProductsEventFetch(MyProductsType.favourites));
  await statesAfter(bloc, new MyProductsEventFetchMore());
  const all = bloc.products.items!.map(({ id }) => id);
  await statesAfter(bloc, new MyProductsEventRefreshCache());
  expect(bloc.products.items!.map(({ id }) => id)).toEqual(all);
  expect(bloc.products.hasMore).toBe(false);
});

test('stops reloading a long list of wines when a newer reload begins, or the page was closed', async () => {
  const { calls, holdResponses } = await localShop({}, margaret);
  const bloc = new MyProductsBloc();
  await statesAfter(bloc, new MyProductsEventFetch(MyProductsType.favourites));
  await statesAfter(bloc, new MyProductsEventFetchMore());
  const release = holdResponses(call);
  calls.length = 0;
  bloc.emitEvent(new MyProductsEventRefreshCache());
  bloc.emitEvent(new MyProductsEventRefreshCache());
  await settled();
  await release(0);
  bloc.dispose();
  await release(1);
  const firstPage = `${call}?firstResult=0&filter=FAVOURITES&search`;
  expect(calls).toEqual([firstPage, firstPage]);
});

test('treats a 404 for the next page as the end of the list of wines, and for the first page as an empty list', async () => {
  const { responses, calls } = await localShop({}, margaret);
  const bloc = new MyProductsBloc({ cacheResults: true });
  await statesAfter(bloc, new MyProductsEventFetch(MyProductsType.favourites));
  responses[call] = { status: 404 };
  await statesAfter(bloc, new MyProductsEventFetchMore());
  expect(bloc.products).toMatchObject({ hasMore: false, hasFailed: false });
  expect(bloc.products.items).not.toHaveLength(0);

  calls.length = 0;
  const fetch = (forceReload: boolean) =>
    statesAfter(bloc, new MyProductsEventFetch(MyProductsType.favourites, { forceReload }));
  expect((await fetch(false)).flatMap(flagsSet)).toEqual([]);
  expect(calls).toHaveLength(0);
  await fetch(true);
  expect(bloc.products.items).toEqual([]);
});

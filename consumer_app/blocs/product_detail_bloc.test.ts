import { AssetType } from '../model/product/asset_type';
import { endLifetime } from '../shared/singletons';
import { noResponse, scriptedBackEnd } from '../testing/back_end';
import type { ResponseOrHandler, ScriptedResponse } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { AssetInfoBloc, AssetInfoEventFetch } from './asset_info_bloc';
import type { HeapEventTrack } from './events/bloc_heap_event';
import {
  ProductDetailEventAddToFavourites,
  ProductDetailEventFetch,
  ProductDetailEventFetchAllergyAdvice,
  ProductDetailEventFetchAllergyAdviceDetail,
  ProductDetailEventToggleWishlist,
} from './events/bloc_product_detail_event';
import { ProductDetailBloc } from './product_detail_bloc';

afterEach(() => void jest.useRealTimers());
afterEach(() => endLifetime('customer'));

const fieldsChanged = expect.objectContaining({ addedToWishlist: undefined });
const wishlistResult = (addedToWishlist: boolean) => expect.objectContaining({ addedToWishlist });

const fetchRioja = new ProductDetailEventFetch('rioja');
const product = { name: 'Rioja', urlString: 'rioja', wineStyle: 'Big Red' };

async function loadedBloc(
  responses: Record<string, ResponseOrHandler>,
  detail: object = { product },
) {
  const backEnd = scriptedBackEnd({ 'GET wines/rioja': { data: detail }, ...responses });
  const bloc = new ProductDetailBloc();
  await statesAfter(bloc, fetchRioja);
  return { ...backEnd, bloc };
}

test('treats the alternatives to a product as in stock, even if the response says that none are left', async () => {
  const alternateProduct = { product: { stockLevel: 0 } };
  const detail = { product: { ...product, alternateProduct, alternateProductTwo: {} } };
  const { bloc, tracked } = await loadedBloc({}, detail);
  const loaded = bloc.productDetailResponse.value?.product;
  expect(loaded?.alternateProduct?.product?.stockLevel).toBe(1000);
  expect(tracked).toMatchObject([{ eventName: 'load_product' }]);
  expect((tracked[0] as HeapEventTrack).properties?.()).toEqual({
    product: 'Rioja',
    product_url: 'rioja',
    product_style: 'Big Red',
  });
});

test('treats a response without a product as failed, but keeps a product that has loaded before', async () => {
  const { responses, bloc } = await loadedBloc({}, { customerRating: {} });
  expect(bloc.productDetailResponse).toMatchObject({ value: undefined, hasFailed: true });
  responses['GET wines/rioja'] = { data: { product } };
  await statesAfter(bloc, fetchRioja);
  expect(bloc.productDetailResponse).toMatchObject({ value: { product }, hasFailed: false });
  for (const response of [{ status: 500 }, { data: {} }]) {
    responses['GET wines/rioja'] = response;
    await statesAfter(bloc, fetchRioja);
    expect(bloc.productDetailResponse).toMatchObject({ value: { product }, hasFailed: true });
  }
});

test('keeps the newer record of a product when a stale response arrives', async () => {
  const { responses, bloc } = await loadedBloc({});
  const resolvers: ((response: ScriptedResponse) => void)[] = [];
  responses['GET wines/rioja'] = () => new Promise((resolve) => resolvers.push(resolve));
  const respond = (index: number, name: string) =>
    resolvers[index]?.({ data: { product: { name } } });

  await statesAfter(bloc, fetchRioja);
  await statesAfter(bloc, fetchRioja);
  respond(1, 'New');
  await settled();
  expect(bloc.productDetailResponse.isLoading).toBe(false);
  respond(0, 'Old');
  await settled();
  expect(bloc.productDetailResponse).toMatchObject({
    value: { product: { name: 'New' } },
    isLoading: false,
  });
});

const setWishlist = (isOn: boolean) => new ProductDetailEventToggleWishlist(isOn);
const setFavourite = (isOn: boolean) => new ProductDetailEventAddToFavourites(isOn);

test('adds a product to the wishlist, and removes it again', async () => {
  const { bloc, calls } = await loadedBloc({ 'POST wines/rioja/wishlist': {} });
  expect(await statesAfter(bloc, setWishlist(true))).toEqual([fieldsChanged, wishlistResult(true)]);
  expect(await statesAfter(bloc, setWishlist(false))).toEqual([
    fieldsChanged,
    wishlistResult(false),
  ]);
  expect(calls.slice(1)).toEqual([
    'POST wines/rioja/wishlist?addToWishlist=true',
    'POST wines/rioja/wishlist?addToWishlist=false',
  ]);
});

test('shows what the back end has stored if a wishlist or favourites request fails', async () => {
  const { responses, bloc, reports } = await loadedBloc({
    'POST wines/rioja/wishlist': noResponse,
    'POST wines/rioja/favourite': { status: 405 },
  });
  expect(await statesAfter(bloc, setFavourite(true))).toEqual([fieldsChanged, fieldsChanged]);
  expect([bloc.favourites.shown, reports.length]).toEqual([false, 1]);
  responses['GET wines/rioja'] = { data: { product, customerRating: { wishlist: true } } };
  expect(await statesAfter(bloc, setWishlist(true))).toEqual([fieldsChanged, wishlistResult(true)]);
  expect([bloc.wishlist.shown, reports.length]).toEqual([true, 1]);
});

test('shows a wishlist change that is still in flight when the page is reopened', async () => {
  const { control, shop } = await localShop();
  const path = 'wines/wine-liked/wishlist';
  await control('fault', { method: 'POST', path, fault: 'late', value: 8_000 });
  jest.useFakeTimers();
  const open = async () => {
    const bloc = new ProductDetailBloc();
    bloc.emitEvent(new ProductDetailEventFetch('wine-liked'));
    await settled();
    return bloc;
  };
  (await open()).emitEvent(setWishlist(true));
  await settled();
  const next = await open();
  expect(next.wishlist.shown).toBe(true);
  await statesAfter(next, setWishlist(false));
  const { opinions } = shop.shop.customers[0]!;
  expect([next.wishlist.shown, opinions.get('wine-liked')?.wishlist]).toEqual([false, false]);
});

test('requests no allergy advice before the product has loaded', async () => {
  scriptedBackEnd({});
  const bloc = new ProductDetailBloc();
  expect([
    ...(await statesAfter(bloc, new ProductDetailEventFetchAllergyAdvice())),
    ...(await statesAfter(bloc, new ProductDetailEventFetchAllergyAdviceDetail())),
  ]).toEqual([]);
});

test('keeps the allergy advice when a reload returns none', async () => {
  const adviceCall = 'GET content/assortment/rioja/allergyAdvice';
  const { responses, bloc } = await loadedBloc({ [adviceCall]: { body: 'N/A' } });
  const fetchAdvice = new ProductDetailEventFetchAllergyAdvice();
  expect(await statesAfter(bloc, fetchAdvice)).toEqual([fieldsChanged]);
  expect([bloc.hasFetchedAllergyAdvice, bloc.allergyAdvice]).toEqual([true, undefined]);
  responses[adviceCall] = { body: 'Contains sulphites' };
  expect(await statesAfter(bloc, fetchAdvice)).toEqual([fieldsChanged]);
  responses[adviceCall] = { status: 406 };
  expect(await statesAfter(bloc, fetchAdvice)).toEqual([fieldsChanged]);
  expect(bloc.allergyAdvice).toBe('Contains sulphites');
});

test('loads the allergens only once, except after a failure', async () => {
  const allergenCall = (asset: string) => `GET content/assortment/rioja/${asset}`;
  const { responses, bloc, calls } = await loadedBloc({
    [allergenCall('milk')]: { body: '' },
    [allergenCall('nuts')]: { status: 406 },
  });
  const fetchDetail = new ProductDetailEventFetchAllergyAdviceDetail();
  expect(await statesAfter(bloc, fetchDetail)).toEqual([fieldsChanged, fieldsChanged]);
  expect(bloc.allergens).toMatchObject({ value: undefined, hasFailed: true });

  responses[allergenCall('nuts')] = { body: 'x' };
  responses[allergenCall('egg')] = { body: '' };
  expect(await statesAfter(bloc, fetchDetail)).toEqual([fieldsChanged, fieldsChanged]);
  const value = [AssetType.allergyMilkWarning, AssetType.allergyEggWarning];
  expect(bloc.allergens).toMatchObject({ value, hasFailed: false });

  const callsSoFar = calls.length;
  expect(await statesAfter(bloc, fetchDetail)).toEqual([]);
  expect(calls).toHaveLength(callsSoFar);
});

test.each([
  [{ body: '<li>Ripe</li><li>Round</li>' }, { value: ['Ripe', 'Round'], hasFailed: false }],
  [{ status: 406 }, { value: [], hasFailed: false }],
  [{ status: 500 }, { value: undefined, hasFailed: true }],
])(
  'splits a text about a product into lines, and shows an error only if the server fails: %j',
  async (response, shown) => {
    scriptedBackEnd({ 'GET content/assortment/rioja/whatWeThink': response });
    const bloc = new AssetInfoBloc(AssetType.product);
    await statesAfter(bloc, new AssetInfoEventFetch('rioja'));
    expect(bloc.lines).toMatchObject(shown);
  },
);

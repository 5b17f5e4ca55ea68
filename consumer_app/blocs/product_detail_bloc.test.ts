import { AssetType } from '../model/product/asset_type';
import { scriptedBackEnd } from '../testing/back_end';
import type { Answer, ScriptedReply } from '../testing/back_end';
import { settled, statesAfter } from '../testing/bloc_states';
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

const fetching = expect.objectContaining({ isFetching: true, isUpdating: false });
const updating = expect.objectContaining({ isFetching: false, isUpdating: true });
const failed = expect.objectContaining({ isFetching: false, hasNetworkFailure: true });
const ready = expect.objectContaining({
  isFetching: false,
  isUpdating: false,
  hasNetworkFailure: false,
  addedToWishlist: undefined,
});
const onWishlist = (addedToWishlist: boolean) => expect.objectContaining({ addedToWishlist });

const fetchRioja = new ProductDetailEventFetch('rioja');
const product = { name: 'Rioja', urlString: 'rioja', wineStyle: 'Big Red' };

async function loadedBloc(answers: Record<string, Answer>, detail: object = { product }) {
  const backEnd = scriptedBackEnd({ 'GET wines/rioja': { data: detail }, ...answers });
  const bloc = new ProductDetailBloc();
  const states = await statesAfter(bloc, fetchRioja);
  return { ...backEnd, bloc, states };
}

test('loads a product, whose alternatives are always in stock', async () => {
  const alternateProduct = { product: { stockLevel: 0 } };
  const detail = { product: { ...product, alternateProduct, alternateProductTwo: {} } };
  const { bloc, states, tracked } = await loadedBloc({}, detail);
  expect(states).toEqual([fetching, ready]);
  const loaded = bloc.productDetailResponse?.product;
  expect(loaded?.alternateProduct?.product?.stockLevel).toBe(1000);
  expect(tracked).toMatchObject([{ eventName: 'load_product' }]);
  expect((tracked[0] as HeapEventTrack).properties?.()).toEqual({
    product: 'Rioja',
    product_url: 'rioja',
    product_style: 'Big Red',
  });
});

test('a reply without a product fails, and a failed reload drops the old product', async () => {
  const { answers, bloc, states } = await loadedBloc({}, { customerRating: {} });
  expect(states).toEqual([fetching, failed]);
  expect(bloc.productDetailResponse).toBeDefined();
  answers['GET wines/rioja'] = { status: 500 };
  expect(await statesAfter(bloc, fetchRioja)).toEqual([fetching, failed]);
  expect(bloc.productDetailResponse).toBeUndefined();
});

test('a load that was overtaken by a later one changes nothing', async () => {
  const { answers, bloc } = await loadedBloc({});
  const replies: ((reply: ScriptedReply) => void)[] = [];
  answers['GET wines/rioja'] = () => new Promise((resolve) => replies.push(resolve));
  const answer = (index: number, name: string) => replies[index]?.({ data: { product: { name } } });

  expect(await statesAfter(bloc, fetchRioja)).toEqual([fetching]);
  expect(await statesAfter(bloc, fetchRioja)).toEqual([fetching]);
  answer(1, 'New');
  await settled();
  expect(bloc.currentState).toEqual(ready);
  answer(0, 'Old');
  await settled();
  expect(bloc.currentState).toEqual(ready);
  expect(bloc.productDetailResponse?.product?.name).toBe('New');
});

test('puts a product on the wishlist and takes it off again', async () => {
  const { bloc, calls } = await loadedBloc({ 'POST wines/rioja/wishlist': {} });
  const toggle = new ProductDetailEventToggleWishlist();
  expect(await statesAfter(bloc, toggle)).toEqual([updating, onWishlist(true)]);
  expect(await statesAfter(bloc, toggle)).toEqual([updating, onWishlist(false)]);
  expect(calls.slice(1)).toEqual([
    'POST wines/rioja/wishlist?addToWishlist=true',
    'POST wines/rioja/wishlist?addToWishlist=false',
  ]);
});

test('keeps the marks when their requests fail', async () => {
  const customerRating = { wishlist: true, favourite: true };
  const { bloc } = await loadedBloc(
    { 'POST wines/rioja/wishlist': { status: 500 }, 'POST wines/rioja/favourite': { status: 405 } },
    { product, customerRating },
  );
  expect(await statesAfter(bloc, new ProductDetailEventToggleWishlist())).toEqual([
    updating,
    onWishlist(false),
  ]);
  expect(await statesAfter(bloc, new ProductDetailEventAddToFavourites())).toEqual([
    updating,
    ready,
  ]);
  expect(bloc.productDetailResponse?.customerRating).toMatchObject(customerRating);
});

test('leaves its spinner without a product to mark', async () => {
  scriptedBackEnd({});
  const bloc = new ProductDetailBloc();
  const states = [
    ...(await statesAfter(bloc, new ProductDetailEventToggleWishlist())),
    ...(await statesAfter(bloc, new ProductDetailEventAddToFavourites())),
    ...(await statesAfter(bloc, new ProductDetailEventFetchAllergyAdvice())),
    ...(await statesAfter(bloc, new ProductDetailEventFetchAllergyAdviceDetail())),
  ];
  expect(states).toEqual([updating, onWishlist(false), updating, ready]);
});

test('keeps the last allergy advice that says something', async () => {
  const address = 'GET content/assortment/rioja/allergyAdvice';
  const { answers, bloc } = await loadedBloc({ [address]: { body: 'N/A' } });
  const fetchAdvice = new ProductDetailEventFetchAllergyAdvice();
  expect(await statesAfter(bloc, fetchAdvice)).toEqual([]);
  answers[address] = { body: 'Contains sulphites' };
  expect(await statesAfter(bloc, fetchAdvice)).toEqual([ready]);
  answers[address] = { status: 406 };
  expect(await statesAfter(bloc, fetchAdvice)).toEqual([ready]);
  expect(bloc.allergyAdvice).toBe('Contains sulphites');
});

test('loads the allergens once, in one piece', async () => {
  const address = (asset: string) => `GET content/assortment/rioja/${asset}`;
  const { answers, bloc, calls } = await loadedBloc({
    [address('milk')]: { body: '' },
    [address('nuts')]: { status: 406 },
  });
  const fetchDetail = new ProductDetailEventFetchAllergyAdviceDetail();
  expect(await statesAfter(bloc, fetchDetail)).toEqual([ready, ready]);
  expect([bloc.allergyDetailsLoaded, bloc.showMilkWarning]).toEqual([false, undefined]);

  answers[address('nuts')] = { body: 'x' };
  answers[address('egg')] = { body: '' };
  expect(await statesAfter(bloc, fetchDetail)).toEqual([ready, ready]);
  const { showMilkWarning, showNutWarning, showEggWarning } = bloc;
  expect([showMilkWarning, showNutWarning, showEggWarning]).toEqual([true, false, true]);

  const callsSoFar = calls.length;
  expect(await statesAfter(bloc, fetchDetail)).toEqual([]);
  expect(calls).toHaveLength(callsSoFar);
});

test.each([
  [{ body: '<li>Ripe</li><li>Round</li>' }, { lines: ['Ripe', 'Round'], hasNetworkFailure: false }],
  [{ status: 406 }, { lines: undefined, hasNetworkFailure: true }],
])('the text asset answered by %j', async (reply, shown) => {
  scriptedBackEnd({ 'GET content/assortment/rioja/whatWeThink': reply });
  const states = await statesAfter(
    new AssetInfoBloc(AssetType.product),
    new AssetInfoEventFetch('rioja'),
  );
  expect(states).toMatchObject([{ isFetching: true }, { isFetching: false, ...shown }]);
});

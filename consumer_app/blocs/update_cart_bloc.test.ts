import { CartItem } from '../model/checkout/cart_item';
import { endLifetime } from '../shared/singletons';
import { noResponse, scriptedBackEnd } from '../testing/back_end';
import { flagsSet, statesAfter } from '../testing/bloc_states';
import type { AuthenticationEventNetworkError } from './events/bloc_auth_event';
import {
  UpdateCartEventAdd,
  UpdateCartEventDecrease,
  UpdateCartEventIncrease,
} from './events/bloc_update_cart_event';
import type { HeapEventTrack } from './events/bloc_heap_event';
import { UpdateCartBloc } from './update_cart_bloc';

const wine = { productId: 101, path: 'wine', redirectToCheckout: true };
const add = new UpdateCartEventAdd(wine);
const line = new CartItem({ id: 7, productId: 101, name: 'Rioja', quantity: 2, salePrice: 9.99 });
const remove = new UpdateCartEventDecrease(line, 2);

const basketResponses = {
  'GET cart/details': { data: { cart: { cartItems: [], totalQuantity: 3 } } },
  'GET cart/summary': { data: { cart: { totalQuantity: 3 } } },
  'GET content/assortments': { data: { assortments: [] } },
};
const basketLoads = ['GET cart/details', 'GET cart/summary'];

afterEach(() => endLifetime('customer'));

test.each([
  ['accepted', {}, ['itemUpdated'], [], 'remove_from_basket'],
  ['refused', { status: 299 }, ['itemRejected'], [], undefined],
  ['response lost', noResponse, [], basketLoads, 'app_network_exception'],
  ['unreadable response', { body: 'Done' }, [], basketLoads, 'app_network_error'],
  ['session expired', { status: 401 }, [], [], 'request_reauth'],
])(
  'publishes the result of removing a product, and reloads the basket if the result is unknown: %s',
  async (_, response, outcome, loads, event) => {
    const { calls, tracked } = scriptedBackEnd({
      ...basketResponses,
      'DELETE cart/remove': response,
    });
    const states = await statesAfter(new UpdateCartBloc(), remove);
    expect(states.map(flagsSet)).toEqual([['isFetching'], outcome]);
    expect(calls[0]).toBe('DELETE cart/remove?cartItemId=7&quantity=2');
    expect(calls.filter((call) => call.startsWith('GET cart'))).toEqual(loads);
    expect((tracked[0] as HeapEventTrack | undefined)?.eventName).toBe(event);
  },
);

test.each([
  ['response lost', noResponse, undefined],
  ['unreadable response', { body: 'Done' }, undefined],
  ['refused', { status: 500 }, add],
])(
  'offers "Retry" only if the product was certainly not added to the basket: %s',
  async (_, response, retriedEvent) => {
    const { reports } = scriptedBackEnd({ ...basketResponses, 'POST cart/add': response });
    await statesAfter(new UpdateCartBloc(), add);
    const [report, ...others] = reports as AuthenticationEventNetworkError[];
    expect([report?.request.event, others]).toEqual([retriedEvent, []]);
  },
);

test('opens the checkout after adding a product to the basket, and tracks the product', async () => {
  const { calls, tracked } = scriptedBackEnd({ 'POST cart/add': {} });
  const buildEventProperties = () => ({ product: 'Rioja', style: 'Big Red' });
  const event = new UpdateCartEventAdd({ ...wine, quantity: 3, buildEventProperties });
  const states = await statesAfter(new UpdateCartBloc(), event);
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['itemUpdated', 'redirectToCheckout']]);
  expect(calls).toEqual(['POST cart/add?productId=101&quantity=3']);
  expect((tracked[0] as HeapEventTrack).properties?.()).toEqual({
    product_id: '101',
    product: 'Rioja',
    url_string: '',
    quantity: '3',
    quantity_already_in_basket: '',
    price: '',
    path: 'wine',
    style: 'Big Red',
  });
});

test("refuses to add the product with the id 256, which isn't for sale", async () => {
  scriptedBackEnd({});
  const event = new UpdateCartEventAdd({ productId: 256, path: 'wine' });
  const states = await statesAfter(new UpdateCartBloc(), event);
  expect(states.map(flagsSet)).toEqual([['isFetching'], []]);
});

test('adds a product twice after two quick taps', async () => {
  const { calls } = scriptedBackEnd({ 'POST cart/add': {} });
  const bloc = new UpdateCartBloc();
  bloc.emitEvent(add);
  const states = await statesAfter(bloc, add);
  expect(states.map((state) => state.itemUpdated)).toEqual([false, false, true, true]);
  expect(calls).toHaveLength(2);
});

test('ignores `UpdateCartEventIncrease`, which `BasketBloc` handles', async () => {
  scriptedBackEnd({});
  const bloc = new UpdateCartBloc();
  expect(await statesAfter(bloc, new UpdateCartEventIncrease(line, 1, 'basket'))).toEqual([]);
});

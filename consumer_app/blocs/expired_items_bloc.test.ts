import { demoCustomer } from '../../local_backend/shop/seed/customers.ts';
import { cancelEvents } from '../shared/event_origin';
import { endLifetime } from '../shared/singletons';
import { noResponse, unreachable } from '../testing/back_end';
import { settled, statesAfter, untilChangesTimeOut } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { BasketBloc } from './basket_bloc';
import { BasketEventFetch } from './events/bloc_basket_event';
import { UpdateCartEventAdd, UpdateCartEventDecrease } from './events/bloc_update_cart_event';
import type { AuthenticationEventNetworkError } from './events/bloc_auth_event';
import { HeapEventTrack } from './events/bloc_heap_event';
import { ExpiredItemsEventAdd } from './events/bloc_expired_items_event';
import { ExpiredItemsBloc } from './expired_items_bloc';
import { UpdateCartBloc } from './update_cart_bloc';

afterEach(() => endLifetime('customer'));
afterEach(() => void jest.useRealTimers());

/** Opens a basket with a line of every kind, including sold-out ones. */
async function openBasket() {
  const shop = await localShop();
  await shop.control('basket');
  const basket = BasketBloc.instance();
  await statesAfter(basket, new BasketEventFetch({ showFetching: true, skipIfRecent: false }));
  const message = (url: string) =>
    basket.cart!.filteredExpiredCartItems.find(({ productUrl }) => productUrl === url);
  const bottlesOf = (url: string) =>
    basket.cart!.presentItems.find(({ productUrl }) => productUrl === url)?.quantity ?? 0;
  const addReplacement = () =>
    statesAfter(ExpiredItemsBloc.instance(), new ExpiredItemsEventAdd(message(replaced)!, true));
  return { ...shop, addReplacement, basket, bottlesOf, message };
}

const [replaced, replacement] = [
  'wine-sold-out-two-alternates',
  'corrigal-and-daughter-shiraz-2022',
];

test.each([
  ['a replacement for a sold-out wine', replaced, replacement, undefined, 2, false],
  ['a product that is back in stock', 'wine-liked', 'wine-liked', undefined, 2, false],
  ['a replacement whose response is lost', replaced, replacement, { fault: 'lost' }, 2, false],
  [
    'a replacement whose request is handled after the connection was lost',
    replaced,
    replacement,
    { fault: 'late', value: 8_000 },
    2,
    false,
  ],
  ['a replacement whose request never arrives', replaced, replacement, { fault: 'drop' }, 0, true],
  ['a product that has sold out again', 'wine-one-left', 'wine-one-left', undefined, 3, true],
])(
  'adds %s to the basket at most once on a double tap',
  async (_, url, added, fault, bottles, isOffered) => {
    const { basket, bottlesOf, control, message } = await openBasket();
    if (fault) await control('fault', { method: 'POST', path: 'cart/add', ...fault });
    jest.useFakeTimers();
    const stockMessages: (string | undefined)[] = [];
    basket.state.subscribe(() =>
      stockMessages.push(basket.state.latest?.refusedItem?.stockMessage),
    );
    const item = message(url)!;
    const add = new ExpiredItemsEventAdd(item, url === replaced);
    ExpiredItemsBloc.instance().emitEvent(add);
    ExpiredItemsBloc.instance().emitEvent(new ExpiredItemsEventAdd(item, url === replaced));
    await untilChangesTimeOut();
    expect([bottlesOf(added), Boolean(message(url))]).toEqual([bottles, isOffered]);
    expect(message(url)?.isUpdating ?? false).toBe(false);
    const isRefused = url === 'wine-one-left';
    expect(stockMessages.includes('Sorry, this is now out of stock!')).toBe(isRefused);
  },
);

test('sends the id of the replacement to analytics, not that of the sold-out wine', async () => {
  const { message, tracked } = await openBasket();
  const item = message(replaced)!;
  await statesAfter(ExpiredItemsBloc.instance(), new ExpiredItemsEventAdd(item, true));
  const addition = tracked.find(
    (event) => event instanceof HeapEventTrack && event.eventName === 'add_to_basket',
  ) as HeapEventTrack;
  expect(addition.properties?.()).toMatchObject({
    product_id: String(item.alternateProductId),
    product_url: replacement,
  });
});

test('ignores another tap on a sold-out line that is being replaced, even after the basket has reloaded', async () => {
  const { basket, bottlesOf, holdResponses, message } = await openBasket();
  const load = () =>
    statesAfter(basket, new BasketEventFetch({ showFetching: false, skipIfRecent: false }));
  const add = () =>
    ExpiredItemsBloc.instance().emitEvent(new ExpiredItemsEventAdd(message(replaced)!, true));
  const releaseAddition = holdResponses('POST cart/add');
  add();
  await settled();
  await load();
  expect(message(replaced)!.isUpdating).toBe(true);
  add();
  await releaseAddition(0);
  for (let step = 0; step < 5; step++) await settled();
  expect([bottlesOf(replacement), message(replaced)]).toEqual([2, undefined]);
});

test('keeps a sold-out line hidden after it was replaced, even if a stale response still contains the line', async () => {
  const { basket, holdResponses, message } = await openBasket();
  const release = holdResponses('GET cart/details');
  basket.emitEvent(new BasketEventFetch({ showFetching: false, skipIfRecent: false }));
  await settled();
  ExpiredItemsBloc.instance().emitEvent(new ExpiredItemsEventAdd(message(replaced)!, true));
  for (let step = 0; step < 5; step++) await settled();
  for (const load of [0, 1]) {
    await release(load);
    expect(message(replaced)).toBeUndefined();
  }
});

test('adds a replacement only once, even if the customer taps again on a sold-out line that could not be removed', async () => {
  const { responses, bottlesOf, message } = await openBasket();
  const add = async () => {
    ExpiredItemsBloc.instance().emitEvent(new ExpiredItemsEventAdd(message(replaced)!, true));
    await untilChangesTimeOut();
  };
  responses['POST customer/acknowledge-expired-item'] = noResponse;
  jest.useFakeTimers();
  await add();
  await add();
  delete responses['POST customer/acknowledge-expired-item'];
  await add();
  expect([bottlesOf(replacement), message(replaced)]).toEqual([2, undefined]);
});

test('adds a replacement only once when the customer retries after a lost response', async () => {
  const { responses, bottlesOf, calls, control, message } = await openBasket();
  const add = async () => {
    ExpiredItemsBloc.instance().emitEvent(new ExpiredItemsEventAdd(message(replaced)!, true));
    await untilChangesTimeOut();
  };
  await control('fault', { method: 'POST', path: 'cart/add', fault: 'lost' });
  responses['GET cart/details'] = noResponse;
  jest.useFakeTimers();
  await add();
  await add();
  delete responses['GET cart/details'];
  await add();
  expect([bottlesOf(replacement), message(replaced)]).toEqual([2, undefined]);
  expect(calls.filter((call) => call.startsWith('POST cart/add'))).toHaveLength(1);
});

const lateAddition = { path: 'cart/add', fault: 'late', value: 15_000 };

test.each<[string, object, number, number, number]>([
  [
    'adds a replacement once if the customer taps again after the first request was applied late',
    lateAddition,
    0,
    0,
    2,
  ],
  [
    'adds a replacement once if the first request was applied late, even if the customer had removed other bottles of it',
    lateAddition,
    3,
    -3,
    2,
  ],
  [
    'adds a replacement on the second tap if the first request was lost, even if the customer has added another bottle of it',
    { path: 'cart/add', fault: 'drop' },
    0,
    1,
    3,
  ],
  [
    'adds a replacement again if the customer has removed it, but its sold-out line could not be removed',
    { path: 'customer/acknowledge-expired-item', fault: 'drop' },
    0,
    -2,
    2,
  ],
])('%s', async (_, fault, previousBottles, change, bottles) => {
  const { addReplacement, basket, bottlesOf, control, message } = await openBasket();
  const { alternateProductId: productId } = message(replaced)!;
  jest.useFakeTimers();
  const changeQuantity = async (quantity: number) => {
    const line = basket.cart!.presentItems.find((item) => item.productId === productId);
    if (quantity < 0) await statesAfter(basket, new UpdateCartEventDecrease(line!, -quantity));
    const addition = new UpdateCartEventAdd({ productId, quantity, path: 'wine' });
    if (quantity > 0) await statesAfter(new UpdateCartBloc(), addition);
    await statesAfter(basket, new BasketEventFetch());
  };
  await changeQuantity(previousBottles);
  await control('fault', { method: 'POST', ...fault });
  await addReplacement();
  await changeQuantity(change);
  await addReplacement();
  expect([bottlesOf(replacement), message(replaced)]).toEqual([bottles, undefined]);
});

test('prompts for the password on the second tap if the session has expired since the first request was lost', async () => {
  const { addReplacement, bottlesOf, control, message, passwordPrompt, session } =
    await openBasket();
  jest.useFakeTimers();
  await control('fault', { method: 'POST', path: 'cart/add', fault: 'drop' });
  await addReplacement();
  await control('expire');
  passwordPrompt.signIn = () => session.login(demoCustomer.password);
  await addReplacement();
  expect([bottlesOf(replacement), message(replaced)]).toEqual([2, undefined]);
});

test('shows an error on the second tap if the app fails to check whether the first request was applied, and adds the replacement once if the customer taps "Retry", and then the sold-out line', async () => {
  const { addReplacement, bottlesOf, control, message, reports } = await openBasket();
  jest.useFakeTimers();
  await control('fault', { method: 'POST', path: 'cart/add', fault: 'drop' });
  await addReplacement();
  reports.length = 0;
  const maintenance = { fault: 'status', value: 503, times: 2 };
  await control('fault', { method: 'GET', path: 'cart/details', ...maintenance });
  await addReplacement();
  expect(reports).toMatchObject([{ error: unreachable }]);

  const [{ request }] = reports as [AuthenticationEventNetworkError];
  request.bloc!.emitEvent(request.event!);
  await addReplacement();
  expect([bottlesOf(replacement), message(replaced)]).toEqual([2, undefined]);
});

test('removes the sold-out line even if the customer cancels the password prompt of another request during the addition', async () => {
  const { responses, addReplacement, bottlesOf, message, ownResponse } = await openBasket();
  responses['POST cart/add'] = async (request) => {
    const response = await ownResponse(request);
    cancelEvents();
    return response;
  };
  await addReplacement();
  await settled();
  expect([bottlesOf(replacement), message(replaced)]).toEqual([2, undefined]);
});

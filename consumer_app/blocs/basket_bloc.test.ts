import { Cart } from '../model/checkout/cart';
import { CartItem } from '../model/checkout/cart_item';
import { SubscriptionService } from '../services/subscription_service';
import { endLifetime } from '../shared/singletons';
import { noResponse, someCaller } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { flagsSet, settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { BasketBloc } from './basket_bloc';
import { AuthenticationEventRequestReauth } from './events/bloc_auth_event';
import {
  BasketEventAcknowledgeMessage,
  BasketEventCheckoutAfterStashing,
  BasketEventFetch,
  BasketEventFetchSummary,
  BasketEventStashPhysicalItems,
  BasketEventUpsellFetchRules,
} from './events/bloc_basket_event';
import {
  UpdateCartEventDecrease,
  UpdateCartEventIncrease,
  UpdateCartEventUndo,
} from './events/bloc_update_cart_event';

const load = new BasketEventFetch({ showFetching: true, skipIfRecent: false });
/**
 * Reloads the basket, unless it was loaded in the last 5 s. Sent when the customer selects the basket's tab, or taps
 * the error text.
 */
const visit = new BasketEventFetch({ showFetching: true, skipIfRecent: true });
const silentLoad = new BasketEventFetch({ showFetching: false, skipIfRecent: false });
const reloadSummary = new BasketEventFetchSummary({ skipIfRecent: false });

const red = 'wine-liked';
const grand = 'wine-fine';

/** Puts `items` into the basket at the local back end, and loads the basket. */
async function openBasket(
  responses: Record<string, ResponseOrHandler> = {},
  items: object = { [red]: 1, [grand]: 3 },
) {
  const shop = await localShop(responses);
  await shop.control('basket', { items });
  const bloc = BasketBloc.instance();
  await statesAfter(bloc, load);
  return { ...shop, bloc };
}

const quantitiesOf = (cart: Cart | undefined) =>
  cart?.presentItems.map(({ productUrl, quantity }) => `${productUrl}: ${quantity}`);
const lineOf = (bloc: BasketBloc, url: string) =>
  bloc.cart?.presentItems.find(({ productUrl }) => productUrl === url) ?? new CartItem();
const plus = (item: CartItem) => new UpdateCartEventIncrease(item, 1, 'basket/increase_quantity');
const minus = (item: CartItem) => new UpdateCartEventDecrease(item, 1);
const removal = (item: CartItem) => new UpdateCartEventDecrease(item, item.quantity ?? 1);

afterEach(() => {
  endLifetime('customer');
  jest.useRealTimers();
});

test('loads the wines in the basket with their quantities', async () => {
  const { bloc } = await openBasket();
  expect(quantitiesOf(bloc.cart)).toEqual([`${red}: 1`, `${grand}: 3`]);
});

test.each([
  ['missing', noResponse],
  ['empty', { data: {} }],
  ['a basket without lines', { data: { cart: { totalToPay: 20 } } }],
  ['a basket with an invalid line', { data: { cart: { cartItems: [{ quantity: '2' }] } } }],
])(
  'shows the previous basket, or an error if there is none, when the response is %s',
  async (_, response) => {
    const { responses, bloc } = await openBasket({ 'GET cart/details': response });
    expect(bloc.hasFailed).toBe(true);
    // The next visit reloads the basket at once: a failed load doesn't count as recent.
    delete responses['GET cart/details'];
    await statesAfter(bloc, visit);
    expect([quantitiesOf(bloc.cart), bloc.hasFailed]).toEqual([
      [`${red}: 1`, `${grand}: 3`],
      false,
    ]);

    responses['GET cart/details'] = response;
    await statesAfter(bloc, plus(lineOf(bloc, red)));
    expect([quantitiesOf(bloc.cart)?.[0], bloc.hasFailed, bloc.updatingItems.size]).toEqual([
      `${red}: 1`,
      false,
      0,
    ]);
    delete responses['GET cart/details'];
    await statesAfter(bloc, visit);
    expect(quantitiesOf(bloc.cart)).toEqual([`${red}: 2`, `${grand}: 3`]);
  },
);

test('retries a failed reload of the basket as soon as another request succeeds', async () => {
  const { responses, bloc, reports } = await openBasket();
  responses['GET cart/details'] = noResponse;
  await statesAfter(bloc, plus(lineOf(bloc, red)));
  expect([quantitiesOf(bloc.cart)?.[0], reports.length]).toEqual([`${red}: 1`, 1]);
  delete responses['GET cart/details'];
  await SubscriptionService.instance().fetchWinePlanModel(someCaller);
  await settled();
  expect(quantitiesOf(bloc.cart)).toEqual([`${red}: 2`, `${grand}: 3`]);
  expect(reports).toHaveLength(1);
});

test('shows an added bottle even if the first reload of the basket fails with a server error', async () => {
  const { responses, bloc } = await openBasket();
  responses['GET cart/details'] = () => {
    delete responses['GET cart/details'];
    return { status: 502 };
  };
  jest.useFakeTimers();
  await statesAfter(bloc, plus(lineOf(bloc, red)));
  expect(quantitiesOf(bloc.cart)).toEqual([`${red}: 2`, `${grand}: 3`]);
});

test('shows an added bottle if the back end handles the request 8 s after the connection was lost', async () => {
  const { bloc, control } = await openBasket();
  await control('fault', { method: 'POST', path: 'cart/add', fault: 'late', value: 8_000 });
  jest.useFakeTimers();
  await statesAfter(bloc, plus(lineOf(bloc, red)));
  expect([quantitiesOf(bloc.cart)?.[0], bloc.cartSummary?.totalQuantity]).toEqual([`${red}: 2`, 5]);
});

test('reloads the basket when the customer opens it more than 5 s after the last load, or after a change on another page', async () => {
  const { bloc, calls } = await openBasket();
  const loads = () => calls.filter((call) => call === 'GET cart/details').length;
  expect(await statesAfter(bloc, visit)).toEqual([bloc.currentState]);
  expect(loads()).toBe(1);
  await statesAfter(bloc, reloadSummary);
  await statesAfter(bloc, visit);
  expect(loads()).toBe(2);
  jest.useFakeTimers({ now: Date.now() + 5_000, doNotFake: ['setTimeout'] });
  await statesAfter(bloc, visit);
  expect(loads()).toBe(3);
});

test('hides a removed basket line at once, and restores it on undo', async () => {
  const { bloc, calls } = await openBasket();
  const line = lineOf(bloc, grand);
  const states: (string[] | undefined)[] = [];
  const stop = bloc.state.subscribe(() => states.push(quantitiesOf(bloc.cart)));
  const [dimmed, offered, ...others] = await statesAfter(bloc, removal(line));
  stop();
  expect(states).toEqual([[`${red}: 1`], [`${red}: 1`]]);
  expect([dimmed, offered, others]).toMatchObject([{}, { undoCartItem: line }, []]);

  bloc.emitEvent(new UpdateCartEventUndo(line));
  await statesAfter(bloc, new UpdateCartEventUndo(line));
  expect(calls.filter((call) => call.startsWith('POST'))).toEqual([
    `POST cart/add?productId=${line.productId}&quantity=3`,
  ]);
  expect(quantitiesOf(bloc.cart)).toEqual([`${red}: 1`, `${grand}: 3`]);
  expect(bloc.cartSummary?.totalQuantity).toBe(4);
});

test('removes the last bottle of a line once, and offers undo once, after a double tap', async () => {
  const { bloc, calls } = await openBasket();
  const event = minus(lineOf(bloc, red));
  bloc.emitEvent(event);
  const states = await statesAfter(bloc, event);
  expect(states.filter((state) => state.undoCartItem)).toHaveLength(1);
  expect(calls.filter((call) => call.startsWith('DELETE'))).toHaveLength(1);
});

test('offers no undo when quick taps add a bottle to a line and remove it again', async () => {
  const { bloc } = await openBasket();
  const line = lineOf(bloc, red);
  bloc.emitEvent(plus(line));
  const states = await statesAfter(bloc, minus(line));
  expect(states.some((state) => state.undoCartItem)).toBe(false);
  expect(quantitiesOf(bloc.cart)).toEqual([`${red}: 1`, `${grand}: 3`]);
});

test('offers undo once when two quick taps remove both bottles of a line', async () => {
  const { bloc } = await openBasket({}, { [red]: 2 });
  const line = lineOf(bloc, red);
  bloc.emitEvent(minus(line));
  const states = await statesAfter(bloc, minus(line));
  expect(states.flatMap(({ undoCartItem }) => undoCartItem ?? [])).toEqual([line]);
});

test.each([
  ['lost', noResponse],
  ['invalid', { data: {} }],
])('offers undo after a removal even if the response to the reload is %s', async (_, response) => {
  const { responses, bloc } = await openBasket();
  responses['GET cart/details'] = response;
  const line = lineOf(bloc, grand);
  const states = await statesAfter(bloc, removal(line));
  expect(states.at(-1)?.undoCartItem).toBe(line);
  expect(quantitiesOf(bloc.cart)).toEqual([`${red}: 1`]);
});

test('removes a line if the first attempt fails and the customer retries before the basket has reloaded', async () => {
  const { responses, bloc, holdResponses } = await openBasket({
    'DELETE cart/remove': { status: 500 },
  });
  const release = holdResponses('GET cart/details');
  const event = removal(lineOf(bloc, red));
  await statesAfter(bloc, event);
  delete responses['DELETE cart/remove'];
  await statesAfter(bloc, event);
  await release(0);
  await release(1);
  expect(quantitiesOf(bloc.cart)).toEqual([`${grand}: 3`]);
});

test.each([
  ['refused', { status: 299 }],
  ['lost', noResponse],
])(
  "restores a line when the request to remove it is %s and the basket can't be reloaded",
  async (_, response) => {
    const { responses, bloc, control } = await openBasket({ 'DELETE cart/remove': response });
    responses['GET cart/details'] = noResponse;
    const states = await statesAfter(bloc, removal(lineOf(bloc, red)));
    expect(states.map(flagsSet)).toEqual([[], []]);
    expect(quantitiesOf(bloc.cart)).toEqual([`${red}: 1`, `${grand}: 3`]);
    expect(bloc.updatingItems.size).toBe(0);

    // After the failed reload, the next visit reloads the basket at once.
    await control('basket', { items: {} });
    delete responses['GET cart/details'];
    await statesAfter(bloc, visit);
    expect(quantitiesOf(bloc.cart)).toEqual([]);
  },
);

test('ignores a stale basket that arrives after a removal, but still offers undo', async () => {
  const { bloc, holdResponses } = await openBasket();
  const release = holdResponses('GET cart/details');
  const line = lineOf(bloc, grand);
  await statesAfter(bloc, removal(line));
  await statesAfter(bloc, plus(lineOf(bloc, red)));
  await release(1);
  expect(quantitiesOf(bloc.cart)).toEqual([`${red}: 2`]);

  await release(0);
  expect(quantitiesOf(bloc.cart)).toEqual([`${red}: 2`]);
  expect(bloc.cartSummary?.totalQuantity).toBe(2);
  expect(bloc.currentState?.undoCartItem).toBe(line);
  expect(bloc.updatingItems.size).toBe(0);
});

test('keeps a removed line hidden when a load that began before the removal still lists it', async () => {
  const { bloc, holdResponses } = await openBasket();
  const release = holdResponses('GET cart/details');
  await statesAfter(bloc, silentLoad);
  await statesAfter(bloc, removal(lineOf(bloc, red)));
  await release(0);
  expect(quantitiesOf(bloc.cart)).toEqual([`${grand}: 3`]);
  await release(1);
  expect(quantitiesOf(bloc.cart)).toEqual([`${grand}: 3`]);
});

test('ignores a stale total quantity that was requested before the customer added a bottle', async () => {
  const { responses, bloc, holdResponses } = await openBasket();
  const release = holdResponses('GET cart/summary');
  expect((await statesAfter(bloc, reloadSummary)).map(flagsSet)).toEqual([['fetchingSummary']]);
  await statesAfter(bloc, plus(lineOf(bloc, red)));
  await release(0);
  expect(bloc.cartSummary?.totalQuantity).toBe(5);
  responses['GET cart/summary'] = { data: {} };
  const states = await statesAfter(bloc, reloadSummary);
  expect(states.map(flagsSet)).toEqual([['fetchingSummary'], ['summaryNetworkFailure']]);
});

test("replaces the placeholders in the shop's messages with the delivery dates of the basket", async () => {
  const day = new Date(2024, 4, 3, 14, 5).getTime();
  const text = (name: string, labelText: string) => ({
    name,
    labelText,
    objectType: 'S',
    object: {},
  });
  const folder = 'cart/promo/special-delivery/special-delivery';
  const assortments = [
    {
      contentPath: 'mobile-app-basket-message-rule.html',
      objects: [
        text('topMessage2', 'Cheers!'),
        null,
        text('message', 'Back soon'),
        text('disableCheckout', 'true'),
      ],
    },
    {
      templateName: `${folder}-msg.html`,
      objects: [
        text('deliveryDateBannerApp', 'By #specialDeliveryCutoff for #specialDeliveryDate'),
        text('deliveryDateBanner', 'For the website'),
      ],
    },
    {
      templateName: `${folder}-later-delivery-msg.html`,
      objects: [
        text('laterDeliveryBasketBanner', 'On #specialDeliveryDay, not #bespokeDeliveryDate'),
      ],
    },
    {
      templateName: `${folder}-free-bottle-msg.html`,
      objects: [text('freeBottleBasketBanner', ' ')],
    },
  ];
  const specialDeliveryDeadline = { cutOffTime: day, deliveryDate: day };
  const { responses, bloc } = await openBasket({
    'GET cart/details': { data: { cart: { cartItems: [], specialDeliveryDeadline } } },
    'GET content/assortments': { data: { assortments } },
  });
  const message = {
    message: 'Back soon',
    disableCheckout: true,
    // The banner for later deliveries is left out: its text contains a date that this basket doesn't have.
    topMessages: ['Cheers!', 'By 2:05 pm for 3 May 2024'],
  };
  expect(bloc.basketMessage).toEqual(message);

  // The messages fail to reload, so the previous ones still apply.
  responses['GET content/assortments'] = { body: 'Sorry' };
  await statesAfter(bloc, load);
  expect(bloc.basketMessage).toEqual(message);
});

test("shows the basket after 2 s if the shop's messages are still loading", async () => {
  const shop = await localShop();
  await shop.control('basket', { items: { 'wine-special-delivery': 1 } });
  const release = shop.holdResponses('GET content/assortments');
  jest.useFakeTimers();
  const bloc = BasketBloc.instance();
  bloc.emitEvent(load);
  await jest.advanceTimersByTimeAsync(2_000);
  expect(quantitiesOf(bloc.cart)).toEqual(['wine-special-delivery: 1']);
  void release(0);
  await jest.advanceTimersByTimeAsync(0);
  expect(bloc.basketMessage?.topMessages[0]).toContain('That’s our promise');
});

test("shows the latest basket and the shop's latest valid message when responses arrive out of order", async () => {
  const contentPath = 'mobile-app-basket-message-rule.html';
  const objects = [{ name: 'message', labelText: 'Back soon', objectType: 'S', object: {} }];
  const backSoon = { data: { assortments: [{ contentPath, objects }] } };
  const messageResponses = [{ data: {} }, backSoon, { body: 'Sorry' }];
  const { control, holdResponses } = await localShop({
    'GET content/assortments': () => messageResponses.shift()!,
  });
  const release = holdResponses('GET content/assortments');
  const bloc = BasketBloc.instance();
  for (const quantity of [1, 2, 3]) {
    await control('basket', { items: { [red]: quantity } });
    await statesAfter(bloc, load);
  }
  const shownBasket = () => [quantitiesOf(bloc.cart)?.[0], bloc.basketMessage?.message];
  await release(1);
  await release(0);
  expect(shownBasket()).toEqual([`${red}: 2`, 'Back soon']);
  await release(2);
  expect(shownBasket()).toEqual([`${red}: 3`, 'Back soon']);
});

test("shows a changed basket without waiting for the shop's messages to reload", async () => {
  const express = 'wine-special-delivery';
  const { bloc, holdResponses } = await openBasket({}, { [red]: 1, [express]: 1 });
  const twoDeliveriesMessage = expect.stringContaining('travels on its own');
  const release = holdResponses('GET content/assortments');
  await statesAfter(bloc, removal(lineOf(bloc, express)));
  expect([quantitiesOf(bloc.cart), bloc.updatingItems.size]).toEqual([[`${red}: 1`], 0]);
  expect(bloc.basketMessage?.topMessages).toContainEqual(twoDeliveriesMessage);
  await release(0);
  expect(bloc.basketMessage?.topMessages).not.toContainEqual(twoDeliveriesMessage);
});

test.each([
  ['moreFromTavir', 'More from Tavir', 'more_from_tavir'],
  ['constructor', undefined, 'control'],
])(
  'chooses which products to show below the basket by the rule "%s"',
  async (contentPath, title, type) => {
    const rule = { data: { objects: [null, { contentPath }] } };
    const { responses, bloc, reports } = await openBasket({ 'GET content/assortment': rule });
    const fetchRules = new BasketEventUpsellFetchRules();
    // The bloc publishes its current state again, to make the page render the new products.
    const { currentState } = bloc;
    expect(await statesAfter(bloc, fetchRules)).toEqual([currentState]);
    responses['GET content/assortment'] = responses['GET content/assortments'] = noResponse;
    await statesAfter(bloc, fetchRules);
    await statesAfter(bloc, load);
    expect(reports).toEqual([]);
    expect([bloc.upsellTitle, bloc.upsellType]).toEqual([title, type]);
  },
);

test('removes a dismissed message about a sold-out wine only once the back end has saved the dismissal', async () => {
  const call = 'POST customer/acknowledge-expired-item';
  const { responses, bloc } = await openBasket(
    { [call]: { status: 299 } },
    { 'wine-sold-out': 1, 'wine-sold-out-two-alternates': 1 },
  );
  const [item, other] = bloc.cart?.filteredExpiredCartItems ?? [];
  if (!item) throw new Error('There is no such message');
  const dismiss = new BasketEventAcknowledgeMessage(item);
  await statesAfter(bloc, dismiss);
  expect(item.isUpdating).toBe(false);
  delete responses[call];
  await statesAfter(bloc, dismiss);
  expect(bloc.cart?.filteredExpiredCartItems).toEqual([other]);
});

test('saves wines for later, but leaves a gift voucher in the basket', async () => {
  const items = { [red]: 2, 'non-wine-gift-voucher': 1 };
  const { bloc, control } = await openBasket({}, items);
  const stash = new BasketEventStashPhysicalItems();
  const states = await statesAfter(bloc, stash);
  expect(states.map(flagsSet)).toEqual([['isStashingItems'], ['stashComplete']]);
  await statesAfter(bloc, new BasketEventCheckoutAfterStashing());
  expect(quantitiesOf(bloc.cart)).toEqual(['non-wine-gift-voucher: 1']);

  await control('basket', { items });
  await statesAfter(bloc, load);
  const path = 'customer/cart/save-for-later.json';
  await control('fault', { method: 'POST', path, fault: 'late', value: 8_000 });
  jest.useFakeTimers();
  expect((await statesAfter(bloc, stash)).at(-1)?.stashComplete).toBe(true);

  await control('basket', { items });
  await control('fault', { method: 'POST', path, fault: 'drop' });
  const lost = await statesAfter(bloc, stash);
  expect(lost.some(({ stashComplete }) => stashComplete)).toBe(false);
});

test("doesn't show the previous customer's basket to the next customer", async () => {
  const { bloc, holdResponses } = await openBasket();
  const release = holdResponses('GET cart/details');
  await statesAfter(bloc, silentLoad);
  const { latest } = bloc.state;
  endLifetime('customer');
  await release(0);
  expect(bloc.state.latest).toBe(latest);
  expect(BasketBloc.instance().cart).toBeUndefined();
});

/** Returns a random number generator. The same seed gives the same sequence. */
function createRandom(seed: number) {
  let state = seed * 2_654_435_761;
  return (below: number) => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return Math.floor((state / 2 ** 32) * below);
  };
}

const usedCalls = [
  'GET cart/details',
  'GET cart/summary',
  'GET content/assortments',
  'POST cart/add',
  'DELETE cart/remove',
];
const taps = [plus, minus, removal, () => load, () => visit];

test.each(Array.from({ length: 12 }, (_, index) => index + 1))(
  'shows the same basket as the back end after quick taps on an unreliable connection (random seed %s)',
  async (seed) => {
    const random = createRandom(seed);
    const pause = () => new Promise((resolve) => setTimeout(resolve, random(4)));
    const { responses, bloc, ownResponse } = await openBasket();
    let requestsInFlight = 0;
    const unreliable: ResponseOrHandler = async (request) => {
      requestsInFlight++;
      try {
        await pause();
        const fault = request.method === 'GET' ? undefined : random(8);
        if (fault === 0) return { status: 299 };
        if (fault === 1) return noResponse();
        const response = await ownResponse(request);
        await pause();
        return fault === 2 ? noResponse() : response;
      } finally {
        requestsInFlight--;
      }
    };
    for (const call of usedCalls) responses[call] = unreliable;

    const offers: CartItem[] = [];
    bloc.state.subscribe(() => {
      const { latest } = bloc.state;
      if (!latest?.undoCartItem) return;
      offers.push(latest.undoCartItem);
      latest.undoCartItem = undefined;
    });
    bloc.emitEvent(load);
    for (let count = 0; count < 12; count++) {
      await pause();
      const items = bloc.cart?.presentItems ?? [];
      const item = items[random(items.length)];
      const tap = taps[random(taps.length)];
      if (item && tap) bloc.emitEvent(tap(item));
    }
    do await settled();
    while (requestsInFlight > 0);

    expect(bloc.updatingItems.size).toBe(0);
    expect(new Set(offers).size).toBe(offers.length);
    const [lines, quantity] = [quantitiesOf(bloc.cart), bloc.cart?.totalQuantity];
    expect(bloc.cartSummary?.totalQuantity).toBe(quantity);
    for (const call of usedCalls) delete responses[call];
    await statesAfter(bloc, load);
    expect([quantitiesOf(bloc.cart), bloc.cart?.totalQuantity]).toEqual([lines, quantity]);
  },
);

test('restores a removed line if the session has expired and the customer cancels the password prompt', async () => {
  const { bloc, control, reports } = await openBasket();
  await control('expire');
  jest.useFakeTimers();
  bloc.emitEvent(removal(lineOf(bloc, red)));
  await jest.advanceTimersByTimeAsync(5_000);
  expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
  expect(quantitiesOf(bloc.cart)).toEqual([`${red}: 1`, `${grand}: 3`]);
  expect(bloc.updatingItems.size).toBe(0);
});

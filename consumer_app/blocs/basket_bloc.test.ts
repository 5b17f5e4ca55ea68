import { CartItem } from '../model/checkout/cart_item';
import type { Cart } from '../model/checkout/cart';
import { endLifetime } from '../shared/singletons';
import { noAnswer, scriptedBackEnd } from '../testing/back_end';
import type { Answer, ScriptedReply } from '../testing/back_end';
import { flagsSet, settled, statesAfter } from '../testing/bloc_states';
import { BasketBloc } from './basket_bloc';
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
const visit = new BasketEventFetch({ showFetching: true, skipIfRecent: true });
const silentLoad = new BasketEventFetch({ showFetching: false, skipIfRecent: false });
const countAgain = new BasketEventFetchSummary({ skipIfRecent: false });

type Line = { id: number; productId: number; quantity: number };

/** A back end that really keeps a basket, so that what the app shows can be held against it. */
class Shop {
  lines: Line[] = [
    { id: 1, productId: 101, quantity: 1 },
    { id: 2, productId: 102, quantity: 3 },
  ];
  private lastId = 2;

  readonly answers: Record<string, Answer> = {
    'GET cart/details': () => this.details(),
    'GET cart/summary': () => ({ data: { cart: { totalQuantity: this.totalQuantity } } }),
    'GET content/assortments': { data: { assortments: [] } },
    'POST cart/add': ({ address }) => {
      const [productId, quantity] = numbersIn(address);
      const line = this.lines.find((each) => each.productId === productId);
      if (line) line.quantity += quantity;
      else this.lines.push({ id: ++this.lastId, productId, quantity });
      return {};
    },
    'DELETE cart/remove': ({ address }) => {
      const [id, quantity] = numbersIn(address);
      const line = this.lines.find((each) => each.id === id);
      if (!line) return { status: 299 };
      line.quantity -= quantity;
      this.lines = this.lines.filter((each) => each.quantity > 0);
      return {};
    },
  };

  get totalQuantity(): number {
    return this.lines.reduce((sum, line) => sum + line.quantity, 0);
  }

  details(): ScriptedReply {
    const cartItems = this.lines.map((line) => ({ ...line }));
    return { data: { cart: { cartItems, totalQuantity: this.totalQuantity } } };
  }
}

const numbersIn = (address: string) =>
  [...address.matchAll(/=(\d+)/g)].map((match) => Number(match[1])) as [number, number];

async function openBasket(answers: Record<string, Answer> = {}) {
  const shop = new Shop();
  const backEnd = scriptedBackEnd({ ...shop.answers, ...answers });
  const bloc = BasketBloc.instance();
  const states = await statesAfter(bloc, load);
  return { ...backEnd, bloc, shop, states };
}

const shown = (cart: Cart | undefined) =>
  cart?.presentItems.map(({ id, quantity }) => `${id}: ${quantity}`);
const lineOf = (bloc: BasketBloc, id: number) =>
  bloc.cart?.presentItems.find((item) => item.id === id) ?? new CartItem({ id });
const plus = (item: CartItem) => new UpdateCartEventIncrease(item, 1, 'basket/increase_quantity');
const minus = (item: CartItem) => new UpdateCartEventDecrease(item, 1);
const removal = (item: CartItem) => new UpdateCartEventDecrease(item, item.quantity ?? 1);

/** Holds replies back. They were made when the request came, as on a slow connection. */
function heldReplies(answer: () => ScriptedReply) {
  const replies: (() => void)[] = [];
  const hold = () => {
    const reply = answer();
    return new Promise<ScriptedReply>((resolve) => replies.push(() => resolve(reply)));
  };
  const release = async (index: number) => {
    replies[index]?.();
    await settled();
  };
  return { hold, release };
}

afterEach(() => {
  endLifetime('customer');
  jest.useRealTimers();
});

test('loads the basket, and says so', async () => {
  const { bloc, states } = await openBasket();
  expect(states.map(flagsSet)).toEqual([['isFetching'], []]);
  expect(shown(bloc.cart)).toEqual(['1: 1', '2: 3']);
});

test('an unreadable basket is a failure, and a lost one leaves the way on to the error', async () => {
  const { answers, bloc, shop, states } = await openBasket({ 'GET cart/details': { data: {} } });
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['hasNetworkFailure']]);
  answers['GET cart/details'] = noAnswer;
  expect((await statesAfter(bloc, load)).map(flagsSet)).toEqual([['isFetching']]);
  // "Retry" sends the same event again, and the customer may visit the basket at once.
  answers['GET cart/details'] = () => shop.details();
  await statesAfter(bloc, visit);
  expect(shown(bloc.cart)).toEqual(['1: 1', '2: 3']);
});

test('visits in quick succession load once, until something is added elsewhere', async () => {
  const { bloc, calls } = await openBasket();
  const loads = () => calls.filter((call) => call === 'GET cart/details').length;
  expect(await statesAfter(bloc, visit)).toEqual([bloc.currentState]);
  expect(loads()).toBe(1);
  await statesAfter(bloc, countAgain);
  await statesAfter(bloc, visit);
  expect(loads()).toBe(2);
  jest.useFakeTimers({ now: Date.now() + 5_000, doNotFake: ['setTimeout'] });
  await statesAfter(bloc, visit);
  expect(loads()).toBe(3);
});

test('a line that is taken out goes at once, and comes back when asked for', async () => {
  const { bloc, calls, shop } = await openBasket();
  const line = lineOf(bloc, 2);
  const states: (string[] | undefined)[] = [];
  const stop = bloc.state.subscribe(() => states.push(shown(bloc.cart)));
  const [dimmed, offered, ...others] = await statesAfter(bloc, removal(line));
  stop();
  expect(states).toEqual([['1: 1'], ['1: 1']]);
  expect([dimmed, offered, others]).toMatchObject([{ isLoaded: true }, { undoCartItem: line }, []]);

  bloc.emitEvent(new UpdateCartEventUndo(line));
  await statesAfter(bloc, new UpdateCartEventUndo(line));
  expect(calls.filter((call) => call.startsWith('POST'))).toEqual([
    'POST cart/add?productId=102&quantity=3',
  ]);
  expect(shown(bloc.cart)).toEqual(['1: 1', '3: 3']);
  expect(bloc.cartSummary?.totalQuantity).toBe(shop.totalQuantity);
});

test('a second tap on a row that is going does nothing', async () => {
  const { bloc, calls } = await openBasket();
  const event = minus(lineOf(bloc, 1));
  bloc.emitEvent(event);
  const states = await statesAfter(bloc, event);
  expect(states.filter((state) => state.undoCartItem)).toHaveLength(1);
  expect(calls.filter((call) => call.startsWith('DELETE'))).toHaveLength(1);
});

test('a line that got one more before it lost one is not offered back', async () => {
  const { bloc } = await openBasket();
  const line = lineOf(bloc, 1);
  bloc.emitEvent(plus(line));
  const states = await statesAfter(bloc, minus(line));
  expect(states.some((state) => state.undoCartItem)).toBe(false);
  expect(shown(bloc.cart)).toEqual(['1: 1', '2: 3']);
});

test('two quick taps that take a line out together offer it back once', async () => {
  const { bloc, shop } = await openBasket();
  shop.lines = [{ id: 1, productId: 101, quantity: 2 }];
  await statesAfter(bloc, load);
  const line = lineOf(bloc, 1);
  bloc.emitEvent(minus(line));
  const states = await statesAfter(bloc, minus(line));
  expect(states.flatMap(({ undoCartItem }) => undoCartItem ?? [])).toEqual([line]);
});

test('a line that is gone is offered back, even when the basket cannot be loaded after that', async () => {
  const { answers, bloc } = await openBasket();
  answers['GET cart/details'] = noAnswer;
  const line = lineOf(bloc, 2);
  const states = await statesAfter(bloc, removal(line));
  expect(states.at(-1)?.undoCartItem).toBe(line);
  expect(shown(bloc.cart)).toEqual(['1: 1']);
});

test('a refused removal can be tried again before the basket has loaded', async () => {
  const { answers, bloc, shop } = await openBasket({ 'DELETE cart/remove': { status: 500 } });
  const { hold, release } = heldReplies(() => shop.details());
  answers['GET cart/details'] = hold;
  const event = removal(lineOf(bloc, 1));
  await statesAfter(bloc, event);
  answers['DELETE cart/remove'] = shop.answers['DELETE cart/remove'] ?? {};
  await statesAfter(bloc, event);
  await release(0);
  await release(1);
  expect(shown(bloc.cart)).toEqual(['2: 3']);
});

test.each([
  ['refused', { status: 299 }],
  ['lost', noAnswer],
])('a removal that is %s while nothing can be loaded puts the line back', async (_, answer) => {
  const { answers, bloc } = await openBasket({ 'DELETE cart/remove': answer });
  answers['GET cart/details'] = noAnswer;
  const states = await statesAfter(bloc, removal(lineOf(bloc, 1)));
  expect(states.map(flagsSet)).toEqual([['isLoaded'], ['isLoaded']]);
  expect(shown(bloc.cart)).toEqual(['1: 1', '2: 3']);
  expect(bloc.updatingItems.size).toBe(0);

  // The basket on the screen may be wrong, so the next visit loads it, however soon it is.
  answers['GET cart/details'] = { data: { cart: { cartItems: [] } } };
  await statesAfter(bloc, visit);
  expect(shown(bloc.cart)).toEqual([]);
});

test('an old reply changes neither the lines nor the count, but still offers a line back', async () => {
  const { answers, bloc, shop } = await openBasket();
  const { hold, release } = heldReplies(() => shop.details());
  answers['GET cart/details'] = hold;
  const line = lineOf(bloc, 2);
  await statesAfter(bloc, removal(line));
  await statesAfter(bloc, plus(lineOf(bloc, 1)));
  await release(1);
  expect(shown(bloc.cart)).toEqual(['1: 2']);

  await release(0);
  expect(shown(bloc.cart)).toEqual(['1: 2']);
  expect(bloc.cartSummary?.totalQuantity).toBe(2);
  expect(bloc.currentState?.undoCartItem).toBe(line);
  expect(bloc.updatingItems.size).toBe(0);
});

test('a reply from before a removal does not bring the line back', async () => {
  const { answers, bloc, shop } = await openBasket();
  const { hold, release } = heldReplies(() => shop.details());
  answers['GET cart/details'] = hold;
  await statesAfter(bloc, silentLoad);
  await statesAfter(bloc, removal(lineOf(bloc, 1)));
  await release(0);
  expect(shown(bloc.cart)).toEqual(['2: 3']);
  await release(1);
  expect(shown(bloc.cart)).toEqual(['2: 3']);
});

test('a summary from before the last load leaves the count alone', async () => {
  const { answers, bloc, shop } = await openBasket();
  const count = () => ({ data: { cart: { totalQuantity: shop.totalQuantity } } });
  const { hold, release } = heldReplies(count);
  answers['GET cart/summary'] = hold;
  expect((await statesAfter(bloc, countAgain)).map(flagsSet)).toEqual([['fetchingSummary']]);
  await statesAfter(bloc, plus(lineOf(bloc, 1)));
  await release(0);
  expect(bloc.cartSummary?.totalQuantity).toBe(5);
  answers['GET cart/summary'] = { data: {} };
  const states = await statesAfter(bloc, countAgain);
  expect(states.map(flagsSet)).toEqual([['fetchingSummary'], ['summaryNetworkFailure']]);
});

test('says what the retailer has to say, with the dates of this basket', async () => {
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
  const { answers, bloc } = await openBasket({
    'GET cart/details': { data: { cart: { cartItems: [], specialDeliveryDeadline } } },
    'GET content/assortments': { data: { assortments } },
  });
  expect(bloc.basketMessage).toEqual({
    message: 'Back soon',
    disableCheckout: true,
    topMessages: [
      'Cheers!',
      'By 2:05 pm for 3 May 2024',
      'On #specialDeliveryDay, not #bespokeDeliveryDate',
    ],
  });

  // Without its content the basket is there all the same.
  answers['GET content/assortments'] = { body: 'Sorry' };
  expect((await statesAfter(bloc, load)).map(flagsSet)).toEqual([['isFetching'], []]);
  expect(bloc.basketMessage).toEqual({ topMessages: [] });
});

test('changed lines do not wait for what the retailer has to say about them', async () => {
  const { answers, bloc } = await openBasket();
  const text = { name: 'message', labelText: 'Well done', objectType: 's' };
  const rule = { contentPath: 'mobile-app-basket-message-rule.html', objects: [text] };
  const { hold, release } = heldReplies(() => ({ data: { assortments: [rule] } }));
  answers['GET content/assortments'] = hold;
  await statesAfter(bloc, plus(lineOf(bloc, 1)));
  expect([shown(bloc.cart), bloc.updatingItems.size]).toEqual([['1: 2', '2: 3'], 0]);
  await release(0);
  expect(bloc.basketMessage?.message).toBe('Well done');
});

test.each([
  ['moreFromTavir', 'More from Tavir', 'more_from_tavir'],
  ['constructor', undefined, 'control'],
])('the shelf below the basket for the rule %s', async (contentPath, title, type) => {
  const rule = { data: { objects: [null, { contentPath }] } };
  const { answers, bloc } = await openBasket({ 'GET content/assortment': rule });
  const fetchRules = new BasketEventUpsellFetchRules();
  expect(await statesAfter(bloc, fetchRules)).toEqual([]);
  answers['GET content/assortment'] = noAnswer;
  await statesAfter(bloc, fetchRules);
  expect([bloc.upsellTitle, bloc.upsellType]).toEqual([title, type]);
});

test('a message about a sold-out line stays until the back end has taken note', async () => {
  const address = 'POST customer/acknowledge-expired-item';
  const { answers, bloc } = await openBasket({
    'GET cart/details': {
      data: { cart: { cartItems: [], expiredCartItems: [{ id: 5 }, null, { id: 6 }] } },
    },
    [address]: { status: 299 },
  });
  const [item] = bloc.cart?.filteredExpiredCartItems ?? [];
  if (!item) throw new Error('There is no such message');
  const dismiss = new BasketEventAcknowledgeMessage(item);
  expect((await statesAfter(bloc, dismiss)).map(flagsSet)).toEqual([[], ['isLoaded']]);
  expect(item.isUpdating).toBe(false);
  answers[address] = {};
  await statesAfter(bloc, dismiss);
  expect(bloc.cart?.filteredExpiredCartItems.map(({ id }) => id)).toEqual([6]);
});

test('what was saved for later leaves the basket, also when the answer to that got lost', async () => {
  const address = 'POST customer/cart/save-for-later.json';
  const { answers, bloc, shop } = await openBasket({ [address]: {} });
  const stash = new BasketEventStashPhysicalItems();
  const states = await statesAfter(bloc, stash);
  expect(states.map(flagsSet)).toEqual([['isStashingItems'], ['stashComplete']]);
  shop.lines.pop();
  await statesAfter(bloc, new BasketEventCheckoutAfterStashing());
  expect(shown(bloc.cart)).toEqual(['1: 1']);
  answers[address] = noAnswer;
  shop.lines.pop();
  expect((await statesAfter(bloc, stash)).map(flagsSet)).toEqual([['isStashingItems'], [], []]);
  expect(shown(bloc.cart)).toEqual([]);
});

test('another customer gets a basket of their own, and the former one hears nothing more', async () => {
  const { answers, bloc, shop } = await openBasket();
  const { hold, release } = heldReplies(() => shop.details());
  answers['GET cart/details'] = hold;
  await statesAfter(bloc, silentLoad);
  const { latest } = bloc.state;
  endLifetime('customer');
  await release(0);
  expect(bloc.state.latest).toBe(latest);
  expect(BasketBloc.instance().cart).toBeUndefined();
});

/** The same sequence of chances for the same seed. */
function chances(seed: number) {
  let state = seed * 2_654_435_761;
  return (below: number) => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return Math.floor((state / 2 ** 32) * below);
  };
}

const taps = [plus, minus, removal, () => load, () => visit];

test.each(Array.from({ length: 12 }, (_, index) => index + 1))(
  'quick taps on a slow and faulty connection end with the true basket (%s)',
  async (seed) => {
    const chance = chances(seed);
    const pause = () => new Promise((resolve) => setTimeout(resolve, chance(4)));
    const shop = new Shop();
    let running = 0;
    const unreliable = (call: string, answer: Answer): Answer =>
      async function (request) {
        running++;
        try {
          await pause();
          const fault = call.startsWith('GET') ? undefined : chance(8);
          if (fault === 0) return { status: 299 };
          if (fault === 1) return noAnswer();
          const reply = typeof answer === 'function' ? await answer(request) : answer;
          await pause();
          return fault === 2 ? noAnswer() : reply;
        } finally {
          running--;
        }
      };
    const answers = Object.entries(shop.answers);
    scriptedBackEnd(
      Object.fromEntries(answers.map(([call, answer]) => [call, unreliable(call, answer)])),
    );
    const bloc = BasketBloc.instance();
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
      const item = items[chance(items.length)];
      const tap = taps[chance(taps.length)];
      if (item && tap) bloc.emitEvent(tap(item));
    }
    do await settled();
    while (running > 0);

    expect(shown(bloc.cart)).toEqual(shop.lines.map(({ id, quantity }) => `${id}: ${quantity}`));
    expect(bloc.cart?.totalQuantity).toBe(shop.totalQuantity);
    expect(bloc.cartSummary?.totalQuantity).toBe(shop.totalQuantity);
    expect(bloc.updatingItems.size).toBe(0);
    expect(new Set(offers).size).toBe(offers.length);
  },
);

import type { Backend } from '../../../local_backend/server/backend.ts';
import { demoCustomer } from '../../../local_backend/shop/seed/customers.ts';
import { Product } from '../../model/product/product';
import { PendingOrderService } from '../../services/pending_order_service';
import { preferences } from '../../platform/preferences.fake';
import { cancelEvents } from '../../shared/event_origin';
import { endLifetime } from '../../shared/singletons';
import { noResponse, unreachable } from '../../testing/back_end';
import type { ResponseOrHandler } from '../../testing/back_end';
import { flagsSet } from '../../testing/bloc_states';
import { localShop } from '../../testing/local_shop';
import { BasketBloc } from '../basket_bloc';
import { BasketEventFetch } from '../events/bloc_basket_event';
import { CheckoutBloc } from '../checkout_bloc';
import {
  CheckoutEventAddUpsell,
  CheckoutEventFetch,
  CheckoutEventPlaceOrder,
} from '../events/bloc_checkout_event';
import { FreeBottleEventSwap } from '../events/bloc_free_bottle_event';
import { FreeBottleBloc } from '../free_bottle_bloc';
import { orderFingerprint } from './ordered_basket';
import {
  AuthenticationEventNetworkError,
  AuthenticationEventRequestReauth,
} from '../events/bloc_auth_event';

const samuel = 'samuel.whitlock@example.com';
const path = 'secure/checkout/confirm-checkout';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  endLifetime('app');
  preferences.reset();
});

const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);

const control = (shop: Backend, command: string, body: object) =>
  shop.handle({
    method: 'POST',
    path: `_control/${command}`,
    query: new URLSearchParams(),
    headers: {},
    body: JSON.stringify(body),
  });

const canBuy = ({ checkout, currentState, orderPlacedResponse }: CheckoutBloc) =>
  Boolean(currentState?.isLoaded && !orderPlacedResponse && checkout?.cart?.presentItems.length);

/** Opens a checkout. `results` lists the results that the checkout reports for its orders. */
async function openCheckout() {
  const results: string[] = [];
  const bloc = new CheckoutBloc({
    ordered(response) {
      results.push(response.reservation ? 'reservation' : 'confirmation');
    },
    notOrdered: (reason) => results.push(reason === 'lost' ? 'nothing ordered' : reason),
  });
  bloc.emitEvent(new CheckoutEventFetch());
  await seconds(0.1);
  return {
    bloc,
    results,
    buy: () => bloc.emitEvent(new CheckoutEventPlaceOrder(orderFingerprint(bloc))),
  };
}

/** Puts six bottles into the customer's basket, and opens the checkout. */
async function checkoutOf(
  emailAddress = demoCustomer.email,
  responses: Record<string, ResponseOrHandler> = {},
) {
  const { shop, reports, ...backEnd } = await localShop(responses, { emailAddress });
  await control(shop, 'basket', { emailAddress, items: { 'wine-liked': 6 } });
  const customer = shop.shop.customerByEmail(emailAddress)!;
  const previousOrderCount = customer.orders.length;
  return {
    ...backEnd,
    ...(await openCheckout()),
    shop,
    reports,
    customer,
    fault: (rule: object) => control(shop, 'fault', { method: 'POST', path, ...rule }),
    orders: () => customer.orders.length - previousOrderCount,
    dialogs: () =>
      reports.flatMap((report) =>
        report instanceof AuthenticationEventNetworkError ? report.error : [],
      ),
  };
}

const confirmed = { orders: 1, results: ['confirmation'], canBuy: false };
const noOrder = { orders: 0, results: ['nothing ordered'], canBuy: true };

test.each([
  ['confirmed', undefined, 0.1, confirmed],
  ['confirmed after a minute', { fault: 'slow', value: 60_000 }, 61, confirmed],
  ['confirmed after the time limit', { fault: 'slow', value: 100_000 }, 91, confirmed],
  ['placed, but the response is lost', { fault: 'lost' }, 0.1, confirmed],
  ['placed after the connection was lost', { fault: 'late', value: 42_000 }, 51, confirmed],
  ['refused because the OS has resent it', { fault: 'lostSilently' }, 0.1, confirmed],
  ['never received', { fault: 'drop' }, 91, noOrder],
  ['stopped by a proxy', { fault: 'status', value: 502 }, 91, noOrder],
  ['intercepted by an HTML login page', { fault: 'text', value: '<html>' }, 91, noOrder],
])('shows the actual result of an order that is %s', async (_, fault, time, outcome) => {
  const checkout = await checkoutOf();
  const { bloc, buy, dialogs, orders, results } = checkout;
  if (fault) await checkout.fault(fault);
  buy();
  buy();
  await seconds(time / 2);
  // Halfway through the wait, the customer refreshes the page and taps "Buy" again.
  bloc.emitEvent(new CheckoutEventFetch());
  buy();
  await seconds(time / 2);
  expect({ orders: orders(), results, canBuy: canBuy(bloc) }).toEqual(outcome);
  expect(dialogs()).toEqual([]);
});

test('places no order if the customer taps "Cancel" in a password prompt while the order is being prepared', async () => {
  const { responses, buy, orders, ownResponse, reports, shop } = await checkoutOf();
  responses['GET v1/customer/orders/last'] = async (request) => {
    const response = await ownResponse(request);
    await control(shop, 'expire', {});
    cancelEvents();
    return response;
  };
  buy();
  await seconds(5);
  expect([orders(), reports]).toEqual([0, []]);
});

test("stops searching for an order within 91 s, even if the phone's clock is set back during the search", async () => {
  const { buy, fault, results } = await checkoutOf();
  await fault({ fault: 'drop' });
  buy();
  await seconds(5);
  jest.setSystemTime(Date.now() - 3_600_000);
  await seconds(86);
  expect(results).toEqual(['nothing ordered']);
});

test.each<[string, (checkout: Awaited<ReturnType<typeof checkoutOf>>) => unknown, boolean]>([
  [
    'the quantity',
    ({ shop, customer }) => customer.basket.add(shop.shop.catalogue.byUrl('wine-liked')!, 1),
    false,
  ],
  [
    'the wine, at the same price',
    ({ responses, ownResponse }) => {
      responses['GET cart/checkoutdetails'] = async (request) => {
        const response = await ownResponse(request);
        return { ...response, body: response.body.replace(/"productId":\d+/, '"productId":1') };
      };
    },
    false,
  ],
  ['the account balance', ({ customer }) => void (customer.accountBalance = 0), false],
  ['the delivery date', () => jest.setSystemTime(Date.now() + 2 * 86_400_000), false],
  ['the address', ({ customer }) => customer.addresses.shift(), false],
  [
    'the preselected delivery option, which is not the chosen one',
    ({ customer }) => void (customer.chosenMethod = 'NEXT_DAY'),
    true,
  ],
])(
  'places an order only if it still matches the checkout on the screen, after a change of %s',
  async (_, change, isOrdered) => {
    const checkout = await checkoutOf();
    const { bloc, buy, orders, results } = checkout;
    await change(checkout);
    buy();
    await seconds(0.1);
    const first = { orders: orders(), results: [...results], canBuy: canBuy(bloc) };
    expect(first).toEqual(
      isOrdered ? confirmed : { orders: 0, results: ['changed'], canBuy: true },
    );
    buy();
    await seconds(0.1);
    expect([orders(), results.at(-1)]).toEqual([1, 'confirmation']);
  },
);

test.each([
  ['adds nothing to the basket while an order is in flight', true, [1, 0]],
  ['places no order while a product is being added', false, [0, 1]],
])('%s', async (_, isOrderFirst, expected) => {
  const { bloc, buy, calls, orders, shop } = await checkoutOf();
  const { id } = shop.shop.catalogue.byUrl('wine-film')!;
  if (isOrderFirst) buy();
  bloc.emitEvent(new CheckoutEventAddUpsell(new Product({ id })));
  if (!isOrderFirst) buy();
  await seconds(0.1);
  const additions = calls.filter((call) => call.startsWith('POST cart/add')).length;
  expect([orders(), additions]).toEqual(expected);
});

test('adds an offered product only once, even if the customer reopens the checkout and adds it again during the first request', async () => {
  const { bloc, customer, shop } = await checkoutOf();
  const { id } = shop.shop.catalogue.byUrl('wine-film')!;
  await control(shop, 'fault', { method: 'POST', path: 'cart/add', fault: 'late', value: 5_000 });
  bloc.emitEvent(new CheckoutEventAddUpsell(new Product({ id })));
  await seconds(1);
  bloc.dispose();
  const next = await openCheckout();
  next.bloc.emitEvent(new CheckoutEventAddUpsell(new Product({ id })));
  await seconds(10);
  expect(customer.basket.lines.find(({ productId }) => productId === id)?.quantity).toBe(1);
  expect(next.bloc.hasAddedUpsell).toBe(true);
});

test("places no order without the bank's card check, even if the check only became necessary during the checkout", async () => {
  const { bloc, buy, customer, orders, results } = await checkoutOf();
  Object.assign(customer, { needsCardCheck: true });
  buy();
  await seconds(0.1);
  expect([orders(), results]).toEqual([0, ['changed']]);
  customer.cardChecks.set('checked', bloc.checkout!.cart!.cardId!);
  bloc.emitEvent(new CheckoutEventPlaceOrder(orderFingerprint(bloc), 'checked'));
  await seconds(0.1);
  expect([orders(), results.at(-1)]).toEqual([1, 'confirmation']);
});

test('stops offering a free sample once the customer has ordered it', async () => {
  const { bloc, buy, orders } = await checkoutOf();
  const samples = FreeBottleBloc.instance();
  samples.emitEvent(new FreeBottleEventSwap(7301, 20133, 'Cava'));
  await seconds(0.1);
  bloc.emitEvent(new CheckoutEventFetch());
  await seconds(0.1);
  const isOffered = () =>
    samples.freeBottleReply?.filteredData.some(({ isOpen, freeBottle }) => {
      return isOpen && freeBottle?.id === 7301;
    });
  expect(isOffered()).toBe(true);
  buy();
  await seconds(0.1);
  expect([orders(), isOffered()]).toEqual([1, false]);
});

test.each<[string, ResponseOrHandler]>([
  ['no connection', noResponse],
  ['an expired session', { status: 401 }],
])(
  'shows only the confirmation when the reloads after an order fail with %s',
  async (_, response) => {
    const { responses, buy, reports, results } = await checkoutOf();
    for (const call of ['cart/details', 'content/assortment', 'customer/free-bottle-detail/all']) {
      responses[`GET ${call}`] = response;
    }
    buy();
    await seconds(5);
    expect([results, reports]).toEqual([['confirmation'], []]);
  },
);

test('shows the confirmation of an order in the next checkout if the customer has missed it', async () => {
  const { buy, orders, results } = await checkoutOf();
  buy();
  await seconds(0.1);
  const unread = await PendingOrderService.instance().findUnread();
  expect([results, unread?.basket]).toEqual([['confirmation'], ['6 x wine-liked']]);
  const next = await openCheckout();
  expect([orders(), next.results]).toEqual([1, ['confirmation']]);
  PendingOrderService.instance().forget();
  endLifetime('app');
  expect(await PendingOrderService.instance().findUnread()).toBeUndefined();
});

test('shows why the back end has refused an order, and lets the customer order again', async () => {
  const { buy, bloc, dialogs, fault, orders, results } = await checkoutOf();
  await fault({ fault: 'status', value: 950, message: 'Your bank has declined the payment.' });
  buy();
  await seconds(0.1);
  expect([orders(), dialogs(), canBuy(bloc)]).toEqual([
    0,
    ['Your bank has declined the payment.'],
    true,
  ]);
  buy();
  await seconds(0.1);
  expect([orders(), results]).toEqual([1, ['confirmation']]);
});

test.each([
  ['before the order', `GET v1/customer/orders/last`],
  ['during the order', `POST ${path}`],
])('prompts for the password when the session expires %s, then orders once', async (_, call) => {
  const { responses, bloc, buy, calls, orders, reports, results } = await checkoutOf();
  responses[call] = { status: 401 };
  calls.length = 0;
  buy();
  await seconds(20);
  // No request follows the refused one: the session has expired, so the back end would refuse any other, too.
  expect(calls.at(-1)).toMatch(call);
  expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
  expect([orders(), canBuy(bloc)]).toEqual([0, true]);

  delete responses[call];
  const [{ event }] = reports as [AuthenticationEventRequestReauth];
  bloc.emitEvent(event as CheckoutEventPlaceOrder);
  await seconds(0.1);
  expect([orders(), results]).toEqual([1, ['confirmation']]);
});

test('requires another tap on "Buy" if the session expires while the app reloads the checkout before the order', async () => {
  const { responses, bloc, buy, orders, reports, results } = await checkoutOf();
  responses['GET cart/checkoutdetails'] = { status: 401 };
  buy();
  await seconds(20);
  expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
  delete responses['GET cart/checkoutdetails'];
  bloc.emitEvent((reports[0] as AuthenticationEventRequestReauth).event as CheckoutEventFetch);
  await seconds(0.1);
  expect([orders(), canBuy(bloc)]).toEqual([0, true]);
  buy();
  await seconds(0.1);
  expect([orders(), results]).toEqual([1, ['confirmation']]);
});

test("places an order even if the back end sorts the checkout's lists differently after a reload", async () => {
  const { responses, buy, customer, orders, ownResponse, results } = await checkoutOf(
    'ravi.chandrasekaran@example.com',
  );
  let isReversed = false;
  responses['GET cart/checkoutdetails'] = async (request) => {
    const { body } = await ownResponse(request);
    isReversed = !isReversed;
    const reverseLists = (_: string, value: unknown) =>
      isReversed && Array.isArray(value) ? value.toReversed() : value;
    return { body: JSON.stringify(JSON.parse(body, reverseLists)) };
  };
  customer.addresses.shift();
  buy();
  await seconds(0.1);
  expect(results).toEqual(['changed']);
  buy();
  await seconds(0.1);
  expect([orders(), results]).toEqual([1, ['changed', 'confirmation']]);
});

test.each<[string, ResponseOrHandler, number]>([
  ['at once', noResponse, 0.1],
  ['after ten seconds', () => new Promise(() => {}), 10.1],
])('reports a missing connection %s, and orders nothing', async (...values) => {
  const [, response, time] = values;
  const { responses, bloc, buy, dialogs, orders } = await checkoutOf();
  responses['GET v1/customer/orders/last'] = response;
  buy();
  await seconds(time);
  expect([orders(), dialogs(), canBuy(bloc)]).toEqual([0, [unreachable], true]);
});

test('places no order if the checkout fails to reload after a tap on "Buy", and only reloads the checkout on "Retry"', async () => {
  const { responses, bloc, buy, dialogs, orders, reports } = await checkoutOf();
  responses['GET cart/checkoutdetails'] = noResponse;
  buy();
  await seconds(0.1);
  expect([orders(), dialogs(), canBuy(bloc)]).toEqual([0, [unreachable], false]);
  delete responses['GET cart/checkoutdetails'];
  const [report] = reports as [AuthenticationEventNetworkError];
  bloc.emitEvent(report.request.event as CheckoutEventFetch);
  await seconds(0.1);
  expect([orders(), canBuy(bloc)]).toEqual([0, true]);
});

test('confirms an order that the shop still has to review, but shows the result as unknown if the response is lost', async () => {
  const first = await checkoutOf(samuel);
  first.buy();
  await seconds(0.1);
  expect(first.results).toEqual(['reservation']);

  const second = await checkoutOf(samuel);
  await second.fault({ fault: 'lost' });
  second.buy();
  await seconds(91);
  expect(flagsSet(second.bloc.currentState!)).toEqual(['isOrderOutcomeUnknown']);
  second.buy();
  second.bloc.emitEvent(new CheckoutEventFetch());
  await seconds(1);
  expect([second.results, canBuy(second.bloc)]).toEqual([[], false]);
});

test('confirms a delayed order when the customer taps "Buy" again, instead of placing another one', async () => {
  const { buy, customer, fault, orders, shop, results } = await checkoutOf();
  await fault({ fault: 'late', value: 100_000 });
  buy();
  await seconds(95);
  expect([orders(), results]).toEqual([0, ['nothing ordered']]);
  await seconds(10);
  endLifetime('app');
  customer.basket.put(shop.shop.catalogue.byUrl('wine-liked')!, 6);
  const next = await openCheckout();
  expect(canBuy(next.bloc)).toBe(true);
  next.buy();
  await seconds(0.1);
  expect([orders(), next.results]).toEqual([1, ['confirmation']]);
});

test('reports an unknown outcome instead of a success if the response is lost and another order was placed on the website', async () => {
  const { bloc, buy, customer, fault, results } = await checkoutOf();
  const basket = BasketBloc.instance();
  basket.emitEvent(new BasketEventFetch({ showFetching: true, skipIfRecent: false }));
  await fault({ fault: 'drop' });
  buy();
  await seconds(5);
  expect(basket.cart?.presentItems).toHaveLength(1);
  customer.orders.unshift({ ...customer.orders[0]!, id: 1, placedAt: Date.now() });
  customer.basket.empty();
  await seconds(90);
  expect([results, flagsSet(bloc.currentState!)]).toEqual([[], ['isOrderOutcomeUnknown']]);
  expect(basket.cart?.presentItems).toEqual([]);
});

test.each([
  ['the order was placed', { fault: 'slow', value: 30_000 }, confirmed],
  ['there is no order', { fault: 'drop' }, noOrder],
])('reports the result in only one of two open checkouts when %s', async (_, fault, outcome) => {
  const first = await checkoutOf();
  await first.fault(fault);
  first.buy();
  await seconds(1);
  const second = await openCheckout();
  const slow = { method: 'GET', path: 'cart/checkoutdetails', fault: 'slow', value: 1_000 };
  await control(first.shop, 'fault', { ...slow, times: 10 });
  await seconds(120);
  const results = [...first.results, ...second.results];
  expect([first.orders(), results]).toEqual([outcome.orders, outcome.results]);
  const states = [first, second].map(({ bloc }) => flagsSet(bloc.currentState!));
  expect(states).toEqual([['isLoaded'], ['isLoaded']]);
});

test('resumes the search for an order once the customer has signed in again', async () => {
  const { responses, bloc, buy, fault, orders, reports, results } = await checkoutOf();
  await fault({ fault: 'late', value: 2_000 });
  buy();
  await seconds(1.5);
  responses['GET v1/customer/orders/last'] = { status: 401 };
  await seconds(10);
  expect(reports).toEqual([expect.any(AuthenticationEventRequestReauth)]);
  delete responses['GET v1/customer/orders/last'];
  bloc.emitEvent((reports[0] as AuthenticationEventRequestReauth).event as CheckoutEventFetch);
  await seconds(0.1);
  expect([orders(), results]).toEqual([1, ['confirmation']]);
});

test('shows the result of an order as unknown while the app is offline, and confirms the order later', async () => {
  const { responses, bloc, buy, dialogs, fault, orders, results } = await checkoutOf();
  await fault({ fault: 'late', value: 2_000 });
  buy();
  await seconds(1);
  responses['GET v1/customer/orders/last'] = noResponse;
  await seconds(90);
  expect(flagsSet(bloc.currentState!)).toEqual(['hasNetworkFailure', 'isOrderOutcomeUnknown']);
  delete responses['GET v1/customer/orders/last'];
  bloc.emitEvent(new CheckoutEventFetch());
  await seconds(0.1);
  expect([orders(), results, dialogs()]).toEqual([1, ['confirmation'], []]);
});

test.each([
  ['the back end responds', { fault: 'slow', value: 30_000 }, confirmed],
  ['the order is placed after a delay', { fault: 'late', value: 30_000 }, confirmed],
  ['there is no order', { fault: 'drop' }, noOrder],
])(
  'reports the result of an order after the app was restarted, when %s',
  async (_, fault, outcome) => {
    const beforeRestart = await checkoutOf();
    await beforeRestart.fault(fault);
    beforeRestart.buy();
    await seconds(10);
    beforeRestart.bloc.dispose();
    // Simulate a restart: only data that is stored on the device remains.
    endLifetime('app');
    const { bloc, buy, results } = await openCheckout();
    await seconds(15);
    buy();
    expect(canBuy(bloc)).toBe(false);
    await seconds(66);
    const all = {
      orders: beforeRestart.orders(),
      results: [...beforeRestart.results, ...results],
      canBuy: canBuy(bloc),
    };
    expect(all).toEqual(outcome);
  },
);

test('places one order if the customer reopens the checkout before the order is sent', async () => {
  const { bloc, buy, calls, dialogs, orders, shop, results } = await checkoutOf();
  const open = await openCheckout();
  const slow = { method: 'GET', path: 'v1/customer/orders/last', fault: 'slow', value: 8_000 };
  await control(shop, 'fault', slow);
  buy();
  await seconds(1);
  bloc.dispose();
  const next = await openCheckout();
  next.buy();
  open.buy();
  await seconds(30);
  expect([orders(), dialogs(), canBuy(next.bloc)]).toEqual([1, [], false]);
  expect([...results, ...open.results, ...next.results]).toEqual(['confirmation']);
  expect(calls.filter((call) => call.includes(path))).toHaveLength(1);
});

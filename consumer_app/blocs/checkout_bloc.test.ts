import { HoldLocation } from '../model/checkout/hold_location';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { flagsSet, settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { CheckoutBloc } from './checkout_bloc';
import { orderQuery } from './checkout/order_query';
import {
  CheckoutEventFetch,
  CheckoutEventFetchHoldLocations,
  CheckoutEventSetBirthday,
  CheckoutEventSetGiftOrder,
  CheckoutEventSetHoldLocation,
  CheckoutEventToggleSignatureRequired,
  CheckoutEventUpdate,
} from './events/bloc_checkout_event';
import type { CheckoutEvent } from './events/bloc_checkout_event';

const details = 'GET cart/checkoutdetails';
const listener = { ordered: () => {}, notOrdered: () => {} };

const home = { id: 1, addressee: 'Emma', region: 'Avon', deliveryInstructionId: 11 };
const work = { id: 2, region: 'Highland', defaultShipping: true, defaultBilling: true };
const store = { id: 3, holdLocationCarrier: 'ParcelNook' };
const instructions = [
  { id: 10, value: 'Signature', signatureOnly: true },
  null,
  { id: 11, value: 'Porch' },
  { id: 12, value: 'Shed' },
];

const checkoutData = (changes: object = {}, cart: object = {}) => ({
  addresses: [home, null, work, store],
  cards: [{ id: 5 }, { id: 6 }],
  instructions,
  cart: { id: 9, cardId: 5, shippingAddressId: 1, billingAddressId: 1, cartItems: [{}], ...cart },
  ...changes,
});

/** Loads a checkout. The back end responds with `data` each time the checkout is requested. */
async function loadCheckout(
  data = checkoutData(),
  responses: Record<string, ResponseOrHandler> = {},
) {
  const backEnd = await localShop({ [details]: { data }, ...responses });
  const bloc = new CheckoutBloc(listener);
  const states = await statesAfter(bloc, new CheckoutEventFetch());
  backEnd.calls.length = 0;
  return { ...backEnd, bloc, states };
}

const choose = (choice: CheckoutEventUpdate['choice']) => new CheckoutEventUpdate(choice);

test.each([
  ['no address', checkoutData({ addresses: [null] }), ['isFetching', 'needsAddress']],
  ['no basket', checkoutData({ cart: null }), ['hasNetworkFailure']],
  ['everything', checkoutData(), ['isLoaded']],
])(
  'shows the checkout only if the response contains an address and a basket: %s',
  async (_, data, last) => {
    const { states } = await loadCheckout(data);
    expect(states.slice(0, 2).map(flagsSet)).toEqual([['isFetching'], last]);
  },
);

test.each([
  [
    'addresses that don’t exist',
    { shippingAddressId: 99, billingAddressId: 99 },
    { shippingAddressId: 2 },
  ],
  ['no addresses', { shippingAddressId: null, billingAddressId: null }, { billingAddressId: 2 }],
  ["the customer's own addresses", {}, { shippingAddressId: 1, billingAddressId: 1 }],
  ['a card that was removed', { cardId: 99 }, { creditCardId: undefined }],
])(
  'uses only existing addresses and cards for an order if the loaded basket refers to %s',
  async (_, cart, expected) => {
    const { bloc } = await loadCheckout(checkoutData({}, cart));
    expect(orderQuery(bloc, undefined)).toMatchObject(expected);
  },
);

test('loads the delivery options of the default address in a new checkout, even if the previous one had a pick-up store', async () => {
  const { shop } = await localShop({}, { emailAddress: 'ravi.chandrasekaran@example.com' });
  const ravi = shop.shop.customerByEmail('ravi.chandrasekaran@example.com')!;
  ravi.basket.put(shop.shop.catalogue.byUrl('wine-liked')!, 6);
  ravi.defaults.shipping = 310712;
  const store = new HoldLocation({ id: 7, companyName: 'Corner Post', region: 'Northumberland' });
  const previous = new CheckoutBloc(listener);
  await statesAfter(previous, new CheckoutEventFetch());
  await statesAfter(previous, new CheckoutEventSetHoldLocation(store, 310712, false));
  expect(previous.checkout?.options).toHaveLength(3);

  const bloc = new CheckoutBloc(listener);
  await statesAfter(bloc, new CheckoutEventFetch());
  expect(bloc.selectedShippingAddressSingleLine).toMatch(/Ullapool/);
  expect(bloc.checkout?.options).toHaveLength(1);
});

test("doesn't preselect a pick-up store as the billing address if the customer has another address", async () => {
  const { bloc } = await loadCheckout(
    checkoutData({ addresses: [store, home] }, { billingAddressId: null }),
  );
  expect(orderQuery(bloc, undefined)).toMatchObject({ billingAddressId: 1 });
});

test('sends pre-orders to another address if the chosen one was removed', async () => {
  const { responses, bloc } = await loadCheckout(
    checkoutData({}, { cartItems: [{ preorder: true }] }),
  );
  await statesAfter(bloc, choose({ preorderShippingAddressId: 2 }));
  responses[details] = {
    data: checkoutData({ addresses: [home] }, { cartItems: [{ preorder: true }] }),
  };
  await statesAfter(bloc, new CheckoutEventFetch());
  expect(orderQuery(bloc, undefined)).toMatchObject({ preorderShippingAddressId: 1 });
});

const sign = (value?: boolean) => new CheckoutEventToggleSignatureRequired(value);
const gift = (isGift: boolean, message?: string) => new CheckoutEventSetGiftOrder(isGift, message);
const baseQuery = { shippingAddressId: 1, billingAddressId: 1, creditCardId: 5, cartId: 9 };
const porch = { deliveryInstructionId: 11, ...baseQuery };
const signed = { ...porch, deliveryInstructionId: 10 };
const giftOrder = { ...signed, isGiftOrder: true };

test.each<[string, CheckoutEvent[], object]>([
  ['nothing', [], porch],
  ['a card', [choose({ cardId: 6 })], { ...porch, creditCardId: 6 }],
  ['a billing address', [choose({ billingAddressId: 2 })], { ...porch, billingAddressId: 2 }],
  ['an address', [choose({ shippingAddressId: 2 })], { ...porch, shippingAddressId: 2 }],
  [
    'a pick-up store from the address book',
    [choose({ shippingAddressId: 3 })],
    { ...baseQuery, shippingAddressId: 3 },
  ],
  [
    'a safe place',
    [choose({ deliveryInstructionId: 12 })],
    { ...porch, deliveryInstructionId: 12 },
  ],
  [
    'a note',
    [choose({ deliveryInstructionText: ' Ring twice ' })],
    { ...porch, addDeliveryInstructions: true, deliveryInstructionText: ' Ring twice ' },
  ],
  [
    'a note, and then a signature, which drops the note',
    [choose({ deliveryInstructionText: 'Ring twice' }), sign()],
    signed,
  ],
  ['a blank note', [choose({ deliveryInstructionText: '  ' })], porch],
  ['a signature', [sign(true)], signed],
  ['a signature, and then none', [sign(), sign()], porch],
  [
    'a signature instead of another safe place, and then none',
    [choose({ deliveryInstructionId: 12 }), sign(), new CheckoutEventFetch(), sign(false)],
    { ...porch, deliveryInstructionId: 12 },
  ],
  ['a gift', [gift(true, 'Cheers')], { ...giftOrder, giftMessage: 'Cheers' }],
  ['a gift without a message', [gift(true)], { ...giftOrder, giftMessage: undefined }],
  ['a gift, and then none', [gift(true, 'Cheers'), gift(false), sign(false)], porch],
])('orders what the customer chose, even after a reload: %s', async (_, events, query) => {
  const { bloc } = await loadCheckout();
  for (const event of [...events, new CheckoutEventFetch()]) await statesAfter(bloc, event);
  expect(orderQuery(bloc, undefined)).toEqual(query);
});

test('lets the customer turn off a preselected "Signature required", and turn it on only if the shop offers it', async () => {
  const address = { ...home, deliveryInstructionId: 10 };
  const strict = await loadCheckout(checkoutData({ addresses: [address] }));
  expect(strict.bloc.signatureRequired).toBe(true);
  await statesAfter(strict.bloc, sign(false));
  expect(orderQuery(strict.bloc, undefined)).toEqual(porch);

  const lax = await loadCheckout(checkoutData({ instructions: [{ id: 11 }] }));
  expect((await statesAfter(lax.bloc, sign(true))).map(flagsSet)).toEqual([['isLoaded']]);
  expect(lax.bloc.signatureRequired).toBe(false);
});

test('sends the separate delivery address for pre-orders with the order', async () => {
  const { bloc } = await loadCheckout(checkoutData({}, { cartItems: [{ preorder: true }] }));
  await statesAfter(bloc, choose({ preorderShippingAddressId: 2 }));
  expect(orderQuery(bloc, 'ref-1')).toEqual({
    ...porch,
    paymentReference: 'ref-1',
    preorderShippingAddressId: 2,
  });
});

const withMethod = (selectedMethod: string) => ({ data: checkoutData({}, { selectedMethod }) });

test.each([
  [
    'the older response arrives last',
    [withMethod('FIRST'), withMethod('SECOND')],
    [1, 0],
    ['isLoaded'],
    'SECOND',
  ],
  [
    'the older request fails last',
    [{ status: 500 }, withMethod('SECOND')],
    [1, 0],
    ['isLoaded'],
    'SECOND',
  ],
  [
    'the responses arrive in order',
    [withMethod('FIRST'), withMethod('SECOND')],
    [0, 1],
    ['isLoaded'],
    'SECOND',
  ],
  [
    'only the older response has arrived',
    [withMethod('FIRST'), withMethod('SECOND')],
    [0],
    ['isFetching'],
    'SECOND',
  ],
  [
    'the newer request fails',
    [withMethod('FIRST'), { status: 500 }],
    [1, 0],
    ['hasNetworkFailure'],
    'SECOND',
  ],
])('keeps the delivery option chosen last when %s', async (_, reloads, order, flags, method) => {
  const { responses, bloc } = await loadCheckout(withMethod('START').data);
  const arrivals: (() => void)[] = [];
  responses[details] = () =>
    new Promise((resolve) => {
      const response = reloads[arrivals.length]!;
      arrivals.push(() => resolve(response));
    });
  bloc.emitEvent(choose({ shipMethodCode: 'FIRST' }));
  bloc.emitEvent(choose({ shipMethodCode: 'SECOND' }));
  await settled();
  for (const index of order) {
    // Choosing a card while the checkout reloads must not restore the previous delivery option.
    await statesAfter(bloc, choose({ cardId: 6 }));
    arrivals[index]!();
    await settled();
  }
  expect([flagsSet(bloc.currentState!), bloc.checkout?.cart?.selectedMethod]).toEqual([
    flags,
    method,
  ]);
  for (const arrive of arrivals) arrive();
});

test.each<[string, ResponseOrHandler, string]>([
  [
    'resends the chosen delivery option on the next load after a lost connection',
    noResponse,
    '&shipMethodCode=LATER',
  ],
  ['drops the chosen delivery option after the back end has refused it', { status: 409 }, ''],
])('%s', async (_, response, resentQuery) => {
  const { responses, bloc, calls } = await loadCheckout();
  responses[details] = response;
  await statesAfter(bloc, choose({ shipMethodCode: 'LATER' }));
  responses[details] = { data: checkoutData() };
  const before = calls.length;
  await statesAfter(bloc, new CheckoutEventFetch());
  await statesAfter(bloc, new CheckoutEventFetch());
  const loads = calls.slice(before).filter((call) => call.startsWith(details));
  const load = `${details}?addressId=1`;
  expect(loads).toEqual([load + resentQuery, load]);
});

test('asks for a missing date of birth, saves the date, and then loads the checkout', async () => {
  const { session } = await localShop({}, { emailAddress: 'hannah.birch@example.com' });
  const bloc = new CheckoutBloc(listener);
  const states = await statesAfter(bloc, new CheckoutEventFetch());
  expect(states.slice(0, 2).map(flagsSet)).toEqual([
    ['isFetching'],
    ['isFetching', 'needsBirthday'],
  ]);
  const birthday = new Date(1990, 4, 17);
  const after = await statesAfter(bloc, new CheckoutEventSetBirthday(birthday));
  expect(after.map(flagsSet).at(-1)).toEqual(['isLoaded']);
  expect(session.customer?.birthday).toEqual(birthday);
  expect(bloc.instructions?.length).toBeGreaterThan(0);
});

test("shows the checkout at once, and adds the editors' texts when they have loaded", async () => {
  let respond!: () => void;
  const { bloc, states } = await loadCheckout(checkoutData({ checkoutMessages: ['Own'] }), {
    'GET content/assortment': () =>
      new Promise((resolve) => {
        const objects = [
          { name: 'topMessage2', objectType: 's', labelText: 'Top' },
          { name: 'Avon', objectType: 's', labelText: 'Soon' },
          { name: 'fallbackShippingExpectation', objectType: 's', labelText: 'Later' },
        ];
        respond = () => resolve({ data: { objects } });
      }),
  });
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['isLoaded']]);
  expect(bloc.messages).toEqual(['Own']);
  respond();
  await settled();
  expect([bloc.messages, bloc.getDeliveryRangeOverride()]).toEqual([['Own', 'Top'], 'Soon']);
  await statesAfter(bloc, choose({ shippingAddressId: 2 }));
  expect(bloc.getDeliveryRangeOverride()).toBe('Later');
});

test('keeps "Signature required" selected when the customer chooses an address without a delivery instruction', async () => {
  const addresses = [{ ...home, deliveryInstructionId: 10 }, work];
  const { bloc } = await loadCheckout(checkoutData({ addresses }));
  await statesAfter(bloc, choose({ shippingAddressId: 2 }));
  expect(bloc.signatureRequired).toBe(true);
  expect(orderQuery(bloc, undefined)).toMatchObject({ deliveryInstructionId: 10 });
});

describe('pick-up stores', () => {
  const cornerPost = new HoldLocation({ id: 7, companyName: 'Corner Post', line1: '1 High St' });
  const send = (preorder = false) => new CheckoutEventSetHoldLocation(cornerPost, 1, preorder);
  const stored = { data: { holdLocation: { id: 70, companyName: 'CP', carrier: 'ParcelNook' } } };
  const setStore = 'POST checkout/set-hold-location';

  test('sends the order to the address or pick-up store that was chosen last', async () => {
    const { responses, bloc, calls, holdResponses } = await loadCheckout(
      checkoutData({}, { shippingAddressId: 70 }),
      { [setStore]: stored },
    );
    const note = { deliveryInstructionText: 'Ring twice' };
    await statesAfter(bloc, choose({ shippingAddressId: 2, ...note }));
    calls.length = 0;
    await statesAfter(bloc, send());
    expect(calls[0]).toBe(
      `${setStore}?id=7&name=Corner+Post&street1=1+High+St&street2&city&region&postalCode&carrier&country&recipientAddressId=1`,
    );
    expect(calls[1]).toBe(`${details}?addressId=70`);
    const { selectedShippingAddressCarrier, selectedShippingAddressSingleLine } = bloc;
    expect(selectedShippingAddressCarrier).toBe('ParcelNook');
    expect(selectedShippingAddressSingleLine).toMatch(/^Corner Post\n/);

    responses[setStore] = noResponse;
    await statesAfter(bloc, send());
    await statesAfter(bloc, new CheckoutEventFetch());
    expect(orderQuery(bloc, undefined)).toMatchObject({ shippingAddressId: 70 });

    await statesAfter(bloc, choose({ shippingAddressId: 2 }));
    expect(orderQuery(bloc, undefined)).toMatchObject({ shippingAddressId: 2, ...note });

    // The customer chooses a store, and then an address before the store is saved. The order must go to the address.
    responses[setStore] = stored;
    const release = holdResponses(setStore);
    await statesAfter(bloc, send());
    await statesAfter(bloc, choose({ shippingAddressId: 1 }));
    await release(0);
    expect(orderQuery(bloc, undefined)).toMatchObject({ shippingAddressId: 1 });
    expect(bloc.isChanging).toBe(false);
  });

  test('sends pre-orders to their own pick-up store', async () => {
    const { bloc } = await loadCheckout(checkoutData({}, { cartItems: [{ preorder: true }] }), {
      [setStore]: stored,
    });
    await statesAfter(bloc, send(true));
    await statesAfter(bloc, new CheckoutEventFetch());
    const addressIds = { shippingAddressId: 1, preorderShippingAddressId: 70 };
    expect(orderQuery(bloc, undefined)).toMatchObject(addressIds);
  });

  test("keeps the checkout loaded when the pick-up stores can't be loaded", async () => {
    const { responses, bloc } = await loadCheckout();
    const search = new CheckoutEventFetchHoldLocations(310551);
    await statesAfter(bloc, search);
    expect(bloc.holdLocations.value).toHaveLength(24);
    responses['GET checkout/hold-locations'] = noResponse;
    const states = await statesAfter(bloc, search);
    expect(states.map(flagsSet)).toEqual([['isLoaded'], ['isLoaded']]);
    // The customer changes something else in the checkout. The page with the stores must still offer "Retry".
    await statesAfter(bloc, choose({ cardId: 6 }));
    expect(bloc.holdLocations.hasFailed).toBe(true);
  });
});

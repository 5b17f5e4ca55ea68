import { HoldLocation } from '../model/checkout/hold_location';
import { noResponse } from '../testing/back_end';
import type { Answer } from '../testing/back_end';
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

/** A checkout that was loaded with this reply, and answers every later request with it, too. */
async function loaded(data = checkoutData(), answers: Record<string, Answer> = {}) {
  const backEnd = await localShop({ [details]: { data }, ...answers });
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
])('a checkout with %s', async (_, data, last) => {
  const { states } = await loaded(data);
  expect(states.slice(0, 2).map(flagsSet)).toEqual([['isFetching'], last]);
});

test.each([
  ['nobody’s addresses', { shippingAddressId: 99, billingAddressId: 99 }, { shippingAddressId: 2 }],
  ['no addresses', { shippingAddressId: null, billingAddressId: null }, { billingAddressId: 2 }],
  ['addresses of the customer', {}, { shippingAddressId: 1, billingAddressId: 1 }],
  ['a card that is gone', { cardId: 99 }, { creditCardId: undefined }],
])('a basket with %s', async (_, cart, expected) => {
  const { bloc } = await loaded(checkoutData({}, cart));
  expect(orderQuery(bloc, undefined)).toMatchObject(expected);
});

test('the delivery dates belong to the address that takes the place of an earlier order’s store', async () => {
  const { shop } = await localShop({}, { emailAddress: 'ravi.chandrasekaran@example.com' });
  const ravi = shop.shop.customerByEmail('ravi.chandrasekaran@example.com')!;
  ravi.basket.put(shop.shop.catalogue.byUrl('wine-liked')!, 6);
  ravi.defaults.shipping = 310712;
  const store = new HoldLocation({ id: 7, companyName: 'Corner Post', region: 'Northumberland' });
  const former = new CheckoutBloc(listener);
  await statesAfter(former, new CheckoutEventFetch());
  await statesAfter(former, new CheckoutEventSetHoldLocation(store, 310712, false));
  expect(former.checkout?.options).toHaveLength(3);

  const bloc = new CheckoutBloc(listener);
  await statesAfter(bloc, new CheckoutEventFetch());
  expect(bloc.selectedShippingAddressSingleLine).toMatch(/Ullapool/);
  expect(bloc.checkout?.options).toHaveLength(1);
});

test('pre-orders go to no address that is gone', async () => {
  const { answers, bloc } = await loaded(checkoutData({}, { cartItems: [{ preorder: true }] }));
  await statesAfter(bloc, choose({ preorderShippingAddressId: 2 }));
  answers[details] = {
    data: checkoutData({ addresses: [home] }, { cartItems: [{ preorder: true }] }),
  };
  await statesAfter(bloc, new CheckoutEventFetch());
  expect(orderQuery(bloc, undefined)).toMatchObject({ preorderShippingAddressId: 1 });
});

const sign = (value?: boolean) => new CheckoutEventToggleSignatureRequired(value);
const gift = (isGift: boolean, message?: string) => new CheckoutEventSetGiftOrder(isGift, message);
const own = { shippingAddressId: 1, billingAddressId: 1, creditCardId: 5, cartId: 9 };
const porch = { deliveryInstructionId: 11, ...own };
const signed = { ...porch, deliveryInstructionId: 10 };
const present = { ...signed, isGiftOrder: true };

test.each<[string, CheckoutEvent[], object]>([
  ['nothing', [], porch],
  ['a card', [choose({ cardId: 6 })], { ...porch, creditCardId: 6 }],
  ['who is billed', [choose({ billingAddressId: 2 })], { ...porch, billingAddressId: 2 }],
  ['an address', [choose({ shippingAddressId: 2 })], { ...porch, shippingAddressId: 2 }],
  [
    'a store of the address book',
    [choose({ shippingAddressId: 3 })],
    { ...own, shippingAddressId: 3 },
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
    'a note, and then a signature, so that nobody reads it',
    [choose({ deliveryInstructionText: 'Ring twice' }), sign()],
    signed,
  ],
  ['a blank note', [choose({ deliveryInstructionText: '  ' })], porch],
  ['a signature', [sign(true)], signed],
  ['a signature, and then none', [sign(), sign()], porch],
  [
    'a signature in place of another safe place, and then none',
    [choose({ deliveryInstructionId: 12 }), sign(), new CheckoutEventFetch(), sign(false)],
    { ...porch, deliveryInstructionId: 12 },
  ],
  ['a present', [gift(true, 'Cheers')], { ...present, giftMessage: 'Cheers' }],
  ['a present without a word', [gift(true)], { ...present, giftMessage: undefined }],
  ['no present after all', [gift(true, 'Cheers'), gift(false), sign(false)], porch],
])('orders as chosen, also after another load: %s', async (_, events, query) => {
  const { bloc } = await loaded();
  for (const event of [...events, new CheckoutEventFetch()]) await statesAfter(bloc, event);
  expect(orderQuery(bloc, undefined)).toEqual(query);
});

test('where only signatures are offered, or none, the choice stays possible', async () => {
  const address = { ...home, deliveryInstructionId: 10 };
  const strict = await loaded(checkoutData({ addresses: [address] }));
  expect(strict.bloc.signatureRequired).toBe(true);
  await statesAfter(strict.bloc, sign(false));
  expect(orderQuery(strict.bloc, undefined)).toEqual(porch);

  const lax = await loaded(checkoutData({ instructions: [{ id: 11 }] }));
  expect((await statesAfter(lax.bloc, sign(true))).map(flagsSet)).toEqual([['isLoaded']]);
  expect(lax.bloc.signatureRequired).toBe(false);
});

test('pre-orders name their own address', async () => {
  const { bloc } = await loaded(checkoutData({}, { cartItems: [{ preorder: true }] }));
  await statesAfter(bloc, choose({ preorderShippingAddressId: 2 }));
  expect(orderQuery(bloc, 'ref-1')).toEqual({
    ...porch,
    paymentReference: 'ref-1',
    preorderShippingAddressId: 2,
  });
});

const dated = (selectedMethod: string) => ({ data: checkoutData({}, { selectedMethod }) });

test.each([
  ['the older reply is late', [dated('FIRST'), dated('SECOND')], [1, 0], ['isLoaded'], 'SECOND'],
  [
    'the older request fails late',
    [{ status: 500 }, dated('SECOND')],
    [1, 0],
    ['isLoaded'],
    'SECOND',
  ],
  ['the replies are in order', [dated('FIRST'), dated('SECOND')], [0, 1], ['isLoaded'], 'SECOND'],
  ['only the older one is here', [dated('FIRST'), dated('SECOND')], [0], ['isFetching'], 'SECOND'],
  [
    'the newer request fails',
    [dated('FIRST'), { status: 500 }],
    [1, 0],
    ['hasNetworkFailure'],
    'SECOND',
  ],
])('of two choices the later one counts when %s', async (_, replies, order, flags, method) => {
  const { answers, bloc } = await loaded(dated('START').data);
  const arrivals: (() => void)[] = [];
  answers[details] = () =>
    new Promise((resolve) => {
      const reply = replies[arrivals.length]!;
      arrivals.push(() => resolve(reply));
    });
  bloc.emitEvent(choose({ shipMethodCode: 'FIRST' }));
  bloc.emitEvent(choose({ shipMethodCode: 'SECOND' }));
  await settled();
  for (const index of order) {
    // A card that is chosen meanwhile brings nothing back that is out of date.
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

test.each<[string, Answer, string]>([
  ['is kept while the connection is lost', noResponse, '&shipMethodCode=LATER'],
  ['is given up when the back end refuses it', { status: 409 }, ''],
])('a delivery date %s', async (_, answer, sentAgain) => {
  const { answers, bloc, calls } = await loaded();
  answers[details] = answer;
  await statesAfter(bloc, choose({ shipMethodCode: 'LATER' }));
  answers[details] = { data: checkoutData() };
  const before = calls.length;
  await statesAfter(bloc, new CheckoutEventFetch());
  await statesAfter(bloc, new CheckoutEventFetch());
  const loads = calls.slice(before).filter((call) => call.startsWith(details));
  const load = `${details}?addressId=1`;
  expect(loads).toEqual([load + sentAgain, load]);
});

test('a date of birth is asked for once', async () => {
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

test('the editors’ texts join the checkout when they come', async () => {
  let answer!: () => void;
  const { bloc, states } = await loaded(checkoutData({ checkoutMessages: ['Own'] }), {
    'GET content/assortment': () =>
      new Promise((resolve) => {
        const objects = [
          { name: 'topMessage2', objectType: 's', labelText: 'Top' },
          { name: 'Avon', objectType: 's', labelText: 'Soon' },
          { name: 'fallbackShippingExpectation', objectType: 's', labelText: 'Later' },
        ];
        answer = () => resolve({ data: { objects } });
      }),
  });
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['isLoaded']]);
  expect(bloc.messages).toEqual(['Own']);
  answer();
  await settled();
  expect([bloc.messages, bloc.getDeliveryRangeOverride()]).toEqual([['Own', 'Top'], 'Soon']);
  await statesAfter(bloc, choose({ shippingAddressId: 2 }));
  expect(bloc.getDeliveryRangeOverride()).toBe('Later');
});

test('a signature that one address asks for stays in force at another that says nothing', async () => {
  const addresses = [{ ...home, deliveryInstructionId: 10 }, work];
  const { bloc } = await loaded(checkoutData({ addresses }));
  await statesAfter(bloc, choose({ shippingAddressId: 2 }));
  expect(bloc.signatureRequired).toBe(true);
  expect(orderQuery(bloc, undefined)).toMatchObject({ deliveryInstructionId: 10 });
});

describe('stores', () => {
  const cornerPost = new HoldLocation({ id: 7, companyName: 'Corner Post', line1: '1 High St' });
  const send = (preorder = false) => new CheckoutEventSetHoldLocation(cornerPost, 1, preorder);
  const stored = { data: { holdLocation: { id: 70, companyName: 'CP', carrier: 'ParcelNook' } } };
  const setStore = 'POST checkout/set-hold-location';

  test('an order goes to the last store that the back end took', async () => {
    const { answers, bloc, calls, hold } = await loaded(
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

    answers[setStore] = noResponse;
    await statesAfter(bloc, send());
    await statesAfter(bloc, new CheckoutEventFetch());
    expect(orderQuery(bloc, undefined)).toMatchObject({ shippingAddressId: 70 });

    await statesAfter(bloc, choose({ shippingAddressId: 2 }));
    expect(orderQuery(bloc, undefined)).toMatchObject({ shippingAddressId: 2, ...note });

    // The address was chosen last, whenever the store's answer comes.
    answers[setStore] = stored;
    const release = hold(setStore);
    await statesAfter(bloc, send());
    await statesAfter(bloc, choose({ shippingAddressId: 1 }));
    await release(0);
    expect(orderQuery(bloc, undefined)).toMatchObject({ shippingAddressId: 1 });
    expect(bloc.isChanging).toBe(false);
  });

  test('pre-orders go to a store of their own', async () => {
    const { bloc } = await loaded(checkoutData({}, { cartItems: [{ preorder: true }] }), {
      [setStore]: stored,
    });
    await statesAfter(bloc, send(true));
    await statesAfter(bloc, new CheckoutEventFetch());
    const places = { shippingAddressId: 1, preorderShippingAddressId: 70 };
    expect(orderQuery(bloc, undefined)).toMatchObject(places);
  });

  test('a search that fails leaves the checkout alone', async () => {
    const { answers, bloc } = await loaded();
    const search = new CheckoutEventFetchHoldLocations(310551);
    await statesAfter(bloc, search);
    expect(bloc.holdLocations.value).toHaveLength(24);
    answers['GET checkout/hold-locations'] = noResponse;
    const states = await statesAfter(bloc, search);
    expect(states.map(flagsSet)).toEqual([['isLoaded'], ['isLoaded']]);
    // The stores' page still has to offer another try when something else has changed meanwhile.
    await statesAfter(bloc, choose({ cardId: 6 }));
    expect(bloc.holdLocations.hasFailed).toBe(true);
  });
});

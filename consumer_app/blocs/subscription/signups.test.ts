import { SubscriptionCode } from '../../model/subscription/subscription_code';
import { SubscriptionProduct } from '../../model/subscription/subscription_product';
import { preferences } from '../../platform/preferences.fake';
import { endLifetime } from '../../shared/singletons';
import type { HttpRequest } from '../../shared/http_client';
import { noResponse } from '../../testing/back_end';
import { flagsSet, settled, statesAfter } from '../../testing/bloc_states';
import { localShop } from '../../testing/local_shop';
import type {
  AuthenticationEventNetworkError,
  AuthenticationEventRequestReauth,
} from '../events/bloc_auth_event';
import { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';
import {
  SubscriptionEventFetchSignupDetails,
  SubscriptionEventUpdateTempCart,
} from '../events/bloc_subscription_event';
import { SubscriptionBloc } from '../subscription_bloc';

type Signup = ConstructorParameters<typeof SubscriptionEventPostSubscription>[1];

const signupCall = 'POST customer/subscriptions';
const isla = { emailAddress: 'isla.moncrieff@example.com' };
const reservable = SubscriptionProduct.fromJson({
  productIdentifier: 51008,
  productIdentifierTypeId: 1,
  subscriptionId: 7,
  frequency: [{ frequency: 12 }],
});

beforeEach(() => preferences.reset());
afterEach(() => endLifetime('customer'));

test.each<[string, number, Signup, object, string[]?]>([
  [
    'a Wine Cellaro subscription with a first case',
    12,
    { subscriptionId: 3, frequency: 2, pricePointId: 6, dynamicCaseProductId: 9, cardId: 8 },
    {
      subscriptionId: '3',
      quantity: 12,
      frequency: '2',
      dynamicCaseProductId: '9',
      sendSignupOrder: 'true',
      pricePointId: '6',
      creditCardId: '8',
    },
    ['hasFirstCase'],
  ],
  [
    'a reservation',
    6,
    { subscriptionProduct: reservable, productId: 20109, addressId: 12 },
    {
      subscriptionId: '7',
      quantity: 6,
      frequency: '12',
      productIdentifier: '51008',
      productId: '20109',
      productIdentifierTypeId: '1',
      shipAddressId: '12',
      billAddressId: '12',
    },
  ],
  ['a subscription without any options', 1, {}, { subscriptionId: 'null', quantity: 1 }],
])(
  'sends the values that the customer has chosen for %s, and confirms the sign-up',
  async (_, quantity, values, expected, extraFlags = []) => {
    let body: unknown;
    await localShop({
      [signupCall]: (request: HttpRequest) => {
        body = JSON.parse(String(request.body));
        return { data: { customerSubscriptionId: 1 } };
      },
    });
    const event = new SubscriptionEventPostSubscription(quantity, values);
    const states = await statesAfter(new SubscriptionBloc(), event);
    expect(body).toEqual(expected);
    expect(states.map(flagsSet)).toEqual([
      ['isFetching'],
      ['needsReload', 'isLoaded', 'signupConfirmed', ...extraFlags],
    ]);
  },
);

/** Both reservations have the same subscription offer, so the app must compare the wines to tell them apart. */
test('retries a failed reservation, even if the customer has reserved another wine since then', async () => {
  const { responses, shop } = await localShop({}, isla);
  const customer = shop.shop.customerByEmail(isla.emailAddress)!;
  const [first, second] = ['wine-reservable', 'wine-reserved'].map((url) => {
    const { id, productFamily } = shop.shop.catalogue.byUrl(url)!;
    const values = { subscriptionId: 7, productFamilyId: productFamily.id, productId: id };
    const terms = { frequency: 12, addressId: 310_804, allowedStatusCodes: [500] };
    return new SubscriptionEventPostSubscription(6, { ...values, ...terms });
  }) as [SubscriptionEventPostSubscription, SubscriptionEventPostSubscription];

  responses[signupCall] = { data: {} };
  const bloc = new SubscriptionBloc();
  const [, lost] = await statesAfter(bloc, first);
  expect(flagsSet(lost!)).toEqual(['hasPostNetworkFailure']);
  delete responses[signupCall];
  for (const event of [second, first]) await statesAfter(bloc, event);
  expect(customer.subscriptions.map(({ itemUrl }) => itemUrl)).toEqual([
    'wine-reserved',
    'wine-reservable',
  ]);
});

test('adds the new subscription to the list, even if its next case fails to load', async () => {
  const { responses, reports } = await localShop({}, isla);
  responses['GET v1/customer/wineplan/model'] = noResponse;
  const nextCaseCall = 'GET v2/account/subscriptions/320001/wines';
  responses[nextCaseCall] = noResponse;
  const values = { subscriptionId: 5, frequency: -99, addressId: 310_804, fetchSubscription: true };
  const states = await statesAfter(
    new SubscriptionBloc(),
    new SubscriptionEventPostSubscription(1, values),
  );
  expect(flagsSet(states.at(-1)!)).toEqual(['needsReload', 'isLoaded', 'signupConfirmed']);
  await settled();
  const { subscriptionsResponse } = SubscriptionBloc.instance();
  expect(subscriptionsResponse?.vellaraSubscriptionList).toHaveLength(1);
  expect(reports).toEqual([]);
});

test('signs up a customer even if the back end returns no list of subscriptions', async () => {
  await localShop({ 'GET account/subscriptions': { data: {} } }, isla);
  const bloc = new SubscriptionBloc();
  const values = { subscriptionId: 5, frequency: -99, addressId: 310_804 };
  await statesAfter(bloc, new SubscriptionEventPostSubscription(1, values));
  expect(bloc.signups.status).toBe('confirmed');
});

test('prompts for the password if the session has expired, and then signs up once', async () => {
  const { responses, reports, shop } = await localShop({}, isla);
  responses[signupCall] = { status: 401 };
  const bloc = new SubscriptionBloc();
  const values = { subscriptionId: 5, frequency: -99, addressId: 310_804 };
  const states = await statesAfter(bloc, new SubscriptionEventPostSubscription(1, values));
  expect(states.map(flagsSet)).toEqual([['isFetching'], []]);
  delete responses[signupCall];
  const [{ event }] = reports as [AuthenticationEventRequestReauth];
  await statesAfter(bloc, event as SubscriptionEventPostSubscription);
  expect(bloc.signups.status).toBe('confirmed');
  expect(shop.shop.customerByEmail(isla.emailAddress)?.subscriptions).toHaveLength(1);
});

test('creates no second subscription on "Retry" if the sign-up was applied despite an error response', async () => {
  const { responses, ownResponse, reports, shop } = await localShop({}, isla);
  responses[signupCall] = async (request) => {
    await ownResponse(request);
    return { status: 409 };
  };
  const bloc = new SubscriptionBloc();
  const values = { subscriptionId: 5, frequency: -99, addressId: 310_804 };
  await statesAfter(bloc, new SubscriptionEventPostSubscription(1, values));
  delete responses[signupCall];
  const [{ request }] = reports as [AuthenticationEventNetworkError];
  request.bloc!.emitEvent(request.event!);
  await settled();
  expect(bloc.signups.status).toBe('confirmed');
  expect(shop.shop.customerByEmail(isla.emailAddress)?.subscriptions).toHaveLength(1);
});

test('keeps the right price for each address when the responses arrive in reverse order', async () => {
  const { responses, holdResponses } = await localShop({}, isla);
  const priceCall = 'POST customer/temporary-cart';
  responses[priceCall] = ({ body }: HttpRequest) => {
    const totalToPay = Number(JSON.parse(String(body)).addressId);
    return { data: { totalToPay } };
  };
  const release = holdResponses(priceCall);
  const bloc = new SubscriptionBloc();
  for (const id of [1, 2])
    await statesAfter(bloc, new SubscriptionEventUpdateTempCart(id, undefined));
  await release(1);
  const { prices } = bloc.signupDetails;
  expect([prices.has(1), prices.get(2)?.totalToPay]).toEqual([false, 2]);
  await release(0);
  expect([prices.get(1)?.totalToPay, prices.get(2)?.totalToPay]).toEqual([1, 2]);
});

test('ignores a failed request for a price if a later request has already loaded the price', async () => {
  const { responses, reports } = await localShop({}, isla);
  const priceCall = 'POST customer/temporary-cart';
  let failRequest = () => {};
  responses[priceCall] = () =>
    new Promise((_, reject) => {
      failRequest = () => reject(new Error('Connection lost'));
    });
  const bloc = new SubscriptionBloc();
  const fetchPrice = () => statesAfter(bloc, new SubscriptionEventUpdateTempCart(1, undefined));
  await fetchPrice();
  responses[priceCall] = { data: { totalToPay: 9 } };
  await fetchPrice();
  failRequest();
  await settled();
  expect(bloc.signupDetails.prices.get(1)?.totalToPay).toBe(9);
  expect(reports).toEqual([]);
});

test('keeps a new address when a stale list without that address arrives', async () => {
  const { responses, holdResponses } = await localShop({}, isla);
  const addressesCall = 'GET customer/addresses';
  const bloc = new SubscriptionBloc();
  const load = () =>
    statesAfter(
      bloc,
      new SubscriptionEventFetchSignupDetails(SubscriptionCode.Vellara, { fetchAddresses: true }),
    );
  const release = holdResponses(addressesCall);
  await load();
  responses[addressesCall] = { data: { addresses: [{ id: 1 }] } };
  await load();
  await release(0);
  expect(bloc.signupDetails.addresses?.map(({ id }) => id)).toEqual([1]);
});

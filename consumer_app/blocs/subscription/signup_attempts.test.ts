import { signUp } from '../../../local_backend/shop/subscriptions/sign_up.ts';
import { SubscriptionProduct } from '../../model/subscription/subscription_product';
import { preferences } from '../../platform/preferences.fake';
import { endLifetime } from '../../shared/singletons';
import { noResponse } from '../../testing/back_end';
import { localShop } from '../../testing/local_shop';
import type { AuthenticationEventRequestReauth } from '../events/bloc_auth_event';
import { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';
import type { SubscriptionEventCheckSignup } from '../events/bloc_signup_event';
import { SubscriptionBloc } from '../subscription_bloc';
import { SignupAttempts } from './signup_attempts';
import { signupBody } from './signup_body';

const signupCall = 'POST customer/subscriptions';
const isla = 'isla.moncrieff@example.com';
const [inverness, edinburgh] = [310_803, 310_804];

const vellaraTo = (addressId: number) =>
  new SubscriptionEventPostSubscription(1, {
    subscriptionId: 5,
    frequency: -99,
    addressId,
    fetchSubscription: true,
  });

beforeEach(() => {
  jest.useFakeTimers();
  preferences.reset();
});
afterEach(() => {
  endLifetime('customer');
  jest.useRealTimers();
});

const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);

async function openShop(emailAddress = isla) {
  const shop = await localShop({}, { emailAddress });
  const { subscriptions } = shop.shop.shop.customerByEmail(emailAddress)!;
  const fault = (rule: object) =>
    shop.control('fault', { method: 'POST', path: 'customer/subscriptions', ...rule });
  return { ...shop, fault, subscriptions };
}

/** Signs the customer up for the subscription "Vellara" on a new page. */
async function join(addressId = edinburgh) {
  const bloc = new SubscriptionBloc();
  bloc.emitEvent(vellaraTo(addressId));
  await seconds(0.1);
  return bloc;
}

test("doesn't resend a sign-up after a restart of the app while the back end can still receive the first request", async () => {
  const { responses, calls, fault, subscriptions } = await openShop();
  await fault({ fault: 'late', value: 40_000 });
  await join(inverness);
  endLifetime('customer');
  await seconds(10);

  responses['GET v2/account/subscriptions/320001/wines'] = noResponse;
  const bloc = await join();
  expect(bloc.signups.status).toBe('lost');
  await seconds(40);
  expect(bloc.currentState).toMatchObject({ signupConfirmed: true, isEarlierSignup: true });
  const { customerSubscription } = bloc.currentState!.subscriptionWines!;
  expect(customerSubscription?.shipAddressId).toBe(inverness);
  expect(calls.filter((call) => call === signupCall)).toHaveLength(1);
  expect(subscriptions).toHaveLength(1);
});

test('resumes the search for a sign-up once the customer has signed in again', async () => {
  const { responses, fault, reports, subscriptions } = await openShop();
  await fault({ fault: 'late', value: 5_000 });
  const bloc = await join();
  responses['GET account/subscriptions'] = { status: 401 };
  await seconds(10);
  expect(bloc.signups.status).toBe('unknown');
  delete responses['GET account/subscriptions'];
  const [{ event }] = reports as [AuthenticationEventRequestReauth];
  bloc.emitEvent(event as SubscriptionEventCheckSignup);
  await seconds(1);
  expect(bloc.signups.status).toBe('confirmed');
  expect(subscriptions).toHaveLength(1);
});

test('allows another sign-up an hour after one that never reached the back end', async () => {
  const { fault, subscriptions } = await openShop('clara.whitcombe@example.com');
  const herAddress = 310_812;
  await fault({ fault: 'drop' });
  const bloc = await join(herAddress);
  await seconds(110);
  expect(bloc.signups.status).toBe('unknown');
  endLifetime('customer');
  await seconds(3600);
  expect(subscriptions).toEqual([]);
  const next = await join(herAddress);
  await seconds(2);
  expect(next.signups.status).toBe('confirmed');
});

test('allows a second sign-up only after the customer has read the first confirmation', async () => {
  const { subscriptions } = await openShop();
  for (const count of [1, 1]) {
    const bloc = await join();
    expect(bloc.signups.status).toBe('confirmed');
    expect(subscriptions).toHaveLength(count);
    endLifetime('customer');
  }
  await SignupAttempts.instance().markConfirmationRead();
  await join();
  expect(subscriptions).toHaveLength(2);
});

/** All reservations of wines have the same subscription offer, so the app must compare the wines to tell them apart. */
test("doesn't mistake the reservation of another wine for the one whose response was lost", async () => {
  const { fault, shop, subscriptions } = await openShop();
  const [reservable, reserved] = ['wine-reservable', 'wine-reserved'].map((url) => {
    const { id: productId, productFamily } = shop.shop.catalogue.byUrl(url)!;
    const subscriptionProduct = SubscriptionProduct.fromJson({
      subscriptionId: 7,
      productIdentifier: productFamily.id,
      frequency: [{ frequency: 12 }],
    });
    const values = { productId, subscriptionProduct, addressId: edinburgh };
    return new SubscriptionEventPostSubscription(12, values);
  }) as [SubscriptionEventPostSubscription, SubscriptionEventPostSubscription];
  const reserve = async (event: SubscriptionEventPostSubscription) => {
    const bloc = new SubscriptionBloc();
    bloc.emitEvent(event);
    await seconds(0.1);
    return bloc;
  };
  await fault({ fault: 'late', value: 5_000 });
  const lost = await reserve(reservable);
  // The customer reserves the other wine on the website.
  signUp(shop.shop.customerByEmail(isla)!, shop.shop, { ...signupBody(reserved) });
  expect(lost.signups.status).toBe('lost');
  await seconds(10);
  expect(lost.signups.status).toBe('confirmed');
  await SignupAttempts.instance().markConfirmationRead();
  for (const event of [reservable, reserved]) {
    expect((await reserve(event)).currentState).toMatchObject({ isEarlierSignup: true });
  }
  expect(subscriptions.map(({ itemUrl }) => itemUrl)).toEqual(['wine-reserved', 'wine-reservable']);
});

test('creates one subscription if the customer signs up on two pages at the same time', async () => {
  const { holdResponses, subscriptions } = await openShop();
  const release = holdResponses(signupCall);
  const blocs = [await join(), await join()];
  void release(0);
  await seconds(0.1);
  expect(blocs.map(({ signups }) => signups.status)).toEqual(['confirmed', 'confirmed']);
  expect(subscriptions).toHaveLength(1);
});

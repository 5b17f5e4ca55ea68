import { preferences } from '../../platform/preferences.fake';
import { endLifetime } from '../../shared/singletons';
import { noAnswer } from '../../testing/back_end';
import { statesAfter } from '../../testing/bloc_states';
import { localShop } from '../../testing/local_shop';
import { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';
import { SubscriptionBloc } from '../subscription_bloc';

const post = 'POST customer/subscriptions';
const isla = { emailAddress: 'isla.moncrieff@example.com' };
const [inverness, edinburgh] = [310_803, 310_804];

const vellaraTo = (addressId: number) =>
  new SubscriptionEventPostSubscription(1, {
    subscriptionId: 5,
    frequency: -99,
    addressId,
    fetchSubscription: true,
  });

beforeEach(() => preferences.reset());
afterEach(() => endLifetime('customer'));

async function joiner() {
  const shop = await localShop({}, isla);
  const { subscriptions } = shop.shop.shop.customerByEmail(isla.emailAddress)!;
  return { ...shop, subscriptions };
}

/** Its answer was lost, and then the app was closed. */
test('a sign-up from before the app was closed is found, with its own address', async () => {
  const { answers, control, subscriptions } = await joiner();
  await control('fault', {
    method: 'POST',
    path: 'customer/subscriptions',
    fault: 'late',
    value: 1,
  });
  await statesAfter(new SubscriptionBloc(), vellaraTo(inverness));
  endLifetime('customer');
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(subscriptions).toHaveLength(1);

  answers[`GET v2/account/subscriptions/${subscriptions[0]!.id}/wines`] = noAnswer;
  const states = await statesAfter(new SubscriptionBloc(), vellaraTo(edinburgh));
  expect(subscriptions).toHaveLength(1);
  expect(states.at(-1)).toMatchObject({ signupConfirmed: true, isEarlierSignup: true });
  const { customerSubscription } = states.at(-1)!.subscriptionWines!;
  expect(customerSubscription?.shipAddressId).toBe(inverness);

  // Whoever wants another one afterwards gets it.
  await statesAfter(new SubscriptionBloc(), vellaraTo(edinburgh));
  expect(subscriptions).toHaveLength(2);
});

test('two pages that sign up at the same time bring one subscription', async () => {
  const { hold, subscriptions } = await joiner();
  const release = hold(post);
  const blocs = [new SubscriptionBloc(), new SubscriptionBloc()];
  for (const bloc of blocs) await statesAfter(bloc, vellaraTo(edinburgh));
  await release(0);
  expect(blocs.map(({ signups }) => signups.status)).toEqual(['confirmed', 'confirmed']);
  expect(subscriptions).toHaveLength(1);
});

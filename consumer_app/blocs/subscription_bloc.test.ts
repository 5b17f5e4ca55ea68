import { Product } from '../model/product/product';
import { SubscriptionCode } from '../model/subscription/subscription_code';
import { endLifetime } from '../shared/singletons';
import { noResponse } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { flagsSet, settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  SubscriptionEventFetch,
  SubscriptionEventFetchFirstWithCode,
  SubscriptionEventFetchSignupDetails,
  SubscriptionEventFetchWines,
  SubscriptionEventGetSubscription,
} from './events/bloc_subscription_event';
import type { SubscriptionEvent } from './events/bloc_subscription_event';
import { SubscriptionBloc } from './subscription_bloc';

const listCall = 'GET account/subscriptions';
const planCall = 'GET v1/customer/wineplan/model';
const fetchList = new SubscriptionEventFetch();

const subscription = (id: number, subscriptionName: string) => ({
  id,
  subscriptionName,
  subscriptionId: 5,
  statusCode: 'Active',
});
const listOf = (...customerSubscriptionList: object[]) => ({ data: { customerSubscriptionList } });
const nextCaseCall = (id: number) => `GET v2/account/subscriptions/${id}/wines`;
const dueIn = (nextBatchDate: string, id = 1): ResponseOrHandler => ({
  data: {
    customerSubscription: { id },
    batchMembership: { postponeDate: new Date(`${nextBatchDate} 12:00`).getTime() },
  },
});
const [vellaraList, vellaraNextCase] = [listOf(subscription(1, 'Vellara')), dueIn('1 May 2030')];
const serverError: ResponseOrHandler = { status: 500, data: {} };

const releases: ((index: number) => Promise<void>)[] = [];

afterEach(async () => {
  for (const release of releases.splice(0)) await release(0);
  endLifetime('customer');
});

/** Signs in a customer with one Vellara subscription. `responses` overrides responses of the back end. */
async function customer(responses: Record<string, ResponseOrHandler>) {
  const shop = await localShop({
    [listCall]: vellaraList,
    [nextCaseCall(1)]: vellaraNextCase,
    [planCall]: { data: {} },
    ...responses,
  });
  const bloc = SubscriptionBloc.instance();
  const send = (event: SubscriptionEvent = fetchList) => statesAfter(bloc, event);
  const holdResponses = (call: string) => {
    const release = shop.holdResponses(call);
    releases.push(release);
    return release;
  };
  return { ...shop, bloc, holdResponses, send };
}

const visibleText = ({
  hasListFailed,
  subscriptionsResponse,
  subscriptionWinesCache,
}: SubscriptionBloc) =>
  subscriptionsResponse?.runningSubscriptions
    .map(({ id = 0, subscriptionName }) => {
      const missing = subscriptionWinesCache.has(id) ? 'failed' : 'loading';
      const text = subscriptionWinesCache.get(id)?.friendlyNextCaseText ?? missing;
      return `${subscriptionName}, ${text}`;
    })
    .join('; ') ?? (hasListFailed ? 'the error text' : 'a spinner');

type Customer = Awaited<ReturnType<typeof customer>>;

const vellara = 'Vellara, Next case: 1 May 2030';

test.each<[string, Record<string, ResponseOrHandler>, (customer: Customer) => unknown, string]>([
  ['shows a subscription with its next case', {}, ({ send }) => send(), vellara],
  [
    'shows an error if the list of subscriptions fails to load',
    { [listCall]: noResponse },
    ({ send }) => send(),
    'the error text',
  ],
  [
    'shows an error if the response is an HTML page instead of the list of subscriptions',
    { [listCall]: { body: '<html>' } },
    ({ send }) => send(),
    'the error text',
  ],
  [
    'shows a subscription whose next case fails to load',
    { [nextCaseCall(1)]: noResponse },
    ({ send }) => send(),
    'Vellara, failed',
  ],
  [
    'ignores the next case of another subscription',
    { [nextCaseCall(1)]: dueIn('1 May 2030', 2) },
    ({ send }) => send(),
    'Vellara, failed',
  ],
  ['ignores a failure of the wine plan', { [planCall]: noResponse }, ({ send }) => send(), vellara],
  [
    'keeps the loaded subscriptions if a refresh fails',
    {},
    async ({ responses, send }) => {
      await send();
      responses[listCall] = responses[nextCaseCall(1)] = noResponse;
      await send();
    },
    vellara,
  ],
  [
    'marks a next case as failed if the list fails to refresh while the case is loading',
    {},
    async ({ responses, holdResponses, send }) => {
      const release = holdResponses(nextCaseCall(1));
      await send();
      responses[listCall] = noResponse;
      await send();
      await release(0);
    },
    'Vellara, failed',
  ],
  [
    'shows the list of subscriptions while their next cases and the wine plan are loading',
    {},
    ({ holdResponses, send }) => {
      holdResponses(nextCaseCall(1));
      holdResponses(planCall);
      return send();
    },
    'Vellara, loading',
  ],
  [
    'shows a spinner while the list of subscriptions is loading',
    {},
    ({ holdResponses, send }) => {
      holdResponses(listCall);
      return send();
    },
    'a spinner',
  ],
  [
    'ignores a stale list of subscriptions that arrives after a newer one',
    {},
    async ({ responses, holdResponses, send }) => {
      const release = holdResponses(listCall);
      await send();
      responses[listCall] = listOf(subscription(1, 'Brasko'));
      await send();
      await release(0);
    },
    'Brasko, Next case: 1 May 2030',
  ],
  [
    'ignores a stale next case that arrives after a newer one',
    {},
    async ({ responses, bloc, holdResponses, send }) => {
      const release = holdResponses(nextCaseCall(1));
      await send();
      responses[nextCaseCall(1)] = dueIn('2 June 2030');
      const [customerSubscription] = bloc.subscriptionsResponse!.runningSubscriptions;
      await send(new SubscriptionEventFetchWines({ customerSubscription, refresh: true }));
      await release(0);
    },
    'Vellara, Next case: 2 June 2030',
  ],
])('%s', async (_, responses, runScenario, expected) => {
  const shop = await customer(responses);
  await runScenario(shop);
  expect(visibleText(shop.bloc)).toBe(expected);
  // A failure of the wine plan shows no error, as the list is usable without it.
  expect(responses[planCall] ? shop.reports : []).toEqual([]);
});

/** The back end can respond with status 500 if the customer has no subscriptions, so the app shows no error. */
test.each<[string, ResponseOrHandler[], string]>([
  ['reloads the list of subscriptions after one server error', [serverError, vellaraList], vellara],
  ['shows an empty list after two server errors', [serverError, serverError], ''],
  ['keeps a loaded list after two server errors', [vellaraList, serverError, serverError], vellara],
])('%s', async (_, responses, expected) => {
  jest.useFakeTimers();
  const wait = () => jest.advanceTimersByTimeAsync(1_100);
  const { bloc, reports } = await customer({
    [listCall]: (request) => {
      const response = responses.shift()!;
      return typeof response === 'function' ? response(request) : response;
    },
  });
  while (responses.length > 0) {
    bloc.emitEvent(fetchList);
    await wait();
  }
  jest.useRealTimers();
  expect(visibleText(bloc)).toBe(expected);
  expect(reports).toEqual([]);
});

test('shows the list of subscriptions first, and adds the next case of each one when it has loaded', async () => {
  const { bloc, holdResponses, send } = await customer({});
  const release = holdResponses(nextCaseCall(1));
  const states = await send();
  expect(states.map(flagsSet)).toEqual([['isFetching'], ['isLoaded'], ['isLoaded']]);
  const { version } = bloc.state;
  await release(0);
  expect(bloc.state.version).toBe(version + 1);
  const [listed] = bloc.subscriptionsResponse!.runningSubscriptions;
  expect(bloc.subscriptionWinesCache.get(1)?.customerSubscription).toBe(listed);
});

const byCode = (code: string) => new SubscriptionEventFetchFirstWithCode(code);

test.each<[string, Record<string, ResponseOrHandler>, string, string, string[]]>([
  [
    'finds the subscription for a code',
    {},
    'VELLARA',
    'Vellara',
    ['subscription', 'subscriptionWines'],
  ],
  [
    'fails for the code of a subscription that the customer does not have',
    {},
    'BRASKO',
    'nothing',
    ['hasNetworkFailure'],
  ],
  ['fails for an invalid code', {}, '../wines', 'nothing', ['hasNetworkFailure']],
  [
    'finds the subscription, but reports a failure, if its next case does not load',
    { [nextCaseCall(1)]: noResponse },
    'VELLARA',
    'Vellara',
    ['hasNetworkFailure'],
  ],
])('%s', async (_, responses, code, found, flags) => {
  const { bloc, send } = await customer(responses);
  const states = await send(byCode(code));
  expect(flagsSet(states.at(-1)!)).toEqual(flags);
  expect(bloc.subscriptionsByCode.has(code)).toBe(true);
  expect(bloc.subscriptionsByCode.get(code)?.subscriptionName ?? 'nothing').toBe(found);
  expect(bloc.subscriptionWinesCache.has(1)).toBe(found !== 'nothing');
});

test('loads the next case for a code without showing a failure if the session has expired and the customer signs in again', async () => {
  const { responses, passwordPrompt, send } = await customer({});
  const codeCall = 'GET subscriptions/VELLARA/code';
  responses[listCall] = responses[codeCall] = { status: 401 };
  passwordPrompt.signIn = async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    delete responses[codeCall];
    responses[listCall] = vellaraList;
  };
  jest.useFakeTimers();
  const states = await send(byCode('VELLARA'));
  jest.useRealTimers();
  expect(states.map(flagsSet)).toEqual([
    ['isFetchingSubscription'],
    ['isFetchingSubscriptionWines'],
    ['subscription', 'subscriptionWines'],
  ]);
});

test('reloads a next case only if `refresh` is set, and keeps values that the response lacks', async () => {
  const { bloc, calls, send } = await customer({});
  await send();
  const [customerSubscription] = bloc.subscriptionsResponse!.runningSubscriptions;
  Object.assign(customerSubscription!, { mobileProduct: new Product({ name: 'Fine wines' }) });
  calls.length = 0;
  expect(
    await send(new SubscriptionEventFetchWines({ customerSubscription, refresh: false })),
  ).toEqual([]);
  expect(calls).toEqual([]);

  const states = await send(
    new SubscriptionEventFetchWines({ customerSubscription, refresh: true }),
  );
  expect(states.map(flagsSet)).toEqual([
    ['isFetchingSubscription'],
    ['isFetchingSubscriptionWines'],
    ['isLoaded', 'subscriptionWines'],
  ]);
  expect(calls).toHaveLength(1);
  const response = bloc.subscriptionWinesCache.get(1)?.customerSubscription;
  expect(response?.mobileProduct?.name).toBe('Fine wines');
});

test.each([
  [5, ['isLoaded', 'subscriptionWines']],
  [6, ['hasNetworkFailure']],
])(
  'loads the next case for an offer only if the customer has subscribed to it: offer %i',
  async (subscriptionId, flags) => {
    const { send } = await customer({});
    const states = await send(new SubscriptionEventFetchWines({ subscriptionId, refresh: true }));
    expect(flagsSet(states.at(-1)!)).toEqual(flags);
  },
);

const { WineCellaro } = SubscriptionCode;

test.each<[object, Record<string, ResponseOrHandler>, string[]]>([
  [{}, {}, ['subscription']],
  [{ fetchCards: true, fetchAddresses: true }, {}, ['subscription', 'addresses', 'cards']],
  [
    { fetchCards: true },
    { 'GET customer/activeCards': noResponse },
    ['subscription', 'isIncomplete'],
  ],
  [{}, { 'GET subscriptions/WINE_CELLARO/code': { status: 404 } }, ['isIncomplete']],
])('loads only the requested details for a sign-up: %j', async (requested, responses, found) => {
  const { bloc, send } = await customer(responses);
  await send(new SubscriptionEventFetchSignupDetails(WineCellaro, requested));
  const { addresses, cards, isIncomplete, subscription } = bloc.signupDetails;
  expect(flagsSet({ subscription, addresses, cards, isIncomplete })).toEqual(found);
});

test('shows the subscription terms of the product that was requested last', async () => {
  const { bloc, holdResponses, send } = await customer({});
  const productOf = (id: number) =>
    Product.fromJson({
      id,
      mobileSubscriptionProducts: [{ productIdentifier: 1, subscriptionId: 7 }],
    });
  const fetchTerms = (id: number) => send(new SubscriptionEventGetSubscription(productOf(id)));
  const release = holdResponses('GET customer/subscriptions');
  await Promise.all([fetchTerms(20109), fetchTerms(20110)]);
  await release(1);
  await release(0);
  expect(bloc.getSubscriptionResponse?.productId).toBe(20110);

  const none = new SubscriptionEventGetSubscription(new Product());
  expect(flagsSet((await send(none)).at(-1)!)).toEqual(['hasNetworkFailure']);
  await settled();
  expect(bloc.getSubscriptionResponse).toBeUndefined();
});

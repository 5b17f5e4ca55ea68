import { daysFromNow } from '../../../local_backend/shop/records/dates';
import type { NextCase } from '../../../local_backend/shop/subscriptions/customer_subscription';
import { withEditableSplit } from '../../model/subscription/with_editable_split';
import { preferences } from '../../platform/preferences.fake';
import { endLifetime } from '../../shared/singletons';
import { noResponse } from '../../testing/back_end';
import { statesAfter } from '../../testing/bloc_states';
import { localShop } from '../../testing/local_shop';
import { subscriptionRefusalTexts as texts } from '../../strings/uk/subscription_refusal_texts';
import {
  SubscriptionEventCancel,
  SubscriptionEventCancelFeedback,
  SubscriptionEventChangeCaseDetails,
  SubscriptionEventChangeDetails,
  SubscriptionEventChangeNextCaseDetails,
  SubscriptionEventEdit,
  SubscriptionEventPostpone,
  SubscriptionEventSkip,
  SubscriptionEventSwapBottle,
  SubscriptionEventUnskip,
} from '../events/bloc_subscription_change_event';
import type { SubscriptionChangeEvent } from '../events/bloc_subscription_change_event';
import { SubscriptionEventPostSubscription } from '../events/bloc_signup_event';
import {
  SubscriptionEventFetch,
  SubscriptionEventFetchSwapBottles,
} from '../events/bloc_subscription_event';
import { HomePromo } from '../home/home_promos';
import { HomeBloc } from '../home_bloc';
import { SubscriptionBloc } from '../subscription_bloc';

beforeEach(() => preferences.reset());
afterEach(() => endLifetime('customer'));
afterEach(() => void jest.useRealTimers());

/**
 * The id of a subscription whose next case can be skipped, postponed and changed. Local laws forbid some settings, such
 * as 18 bottles.
 */
const cellaroId = 884_001;

async function signInHamish(id = cellaroId) {
  const shop = await localShop({}, { emailAddress: 'hamish.rennie@example.com' });
  const bloc = SubscriptionBloc.instance();
  await statesAfter(bloc, new SubscriptionEventFetch());
  const wines = () => bloc.subscriptionWinesCache.get(id)!;
  const subscription = () => wines().customerSubscription!;
  const send = async (event: SubscriptionChangeEvent) => {
    await statesAfter(bloc, event);
    return bloc.changes.progressOf(event);
  };
  shop.calls.length = 0;
  const { allAddresses = [], creditCards = [] } = bloc.subscriptionsResponse!;
  const changes = () => shop.calls.filter((call) => !call.startsWith('GET'));
  return { ...shop, allAddresses, bloc, changes, creditCards, send, subscription, wines };
}

type Hamish = Awaited<ReturnType<typeof signInHamish>>;

const bottlesOf = ({ wines }: Hamish) =>
  wines()
    .batchCase?.batchCaseLines?.map(({ free, product, quantity }) => {
      return `${quantity} ${product?.id}${free ? ' free' : ''}`;
    })
    .join(', ');

async function swapOf({ bloc, subscription, wines }: Hamish, free = true) {
  await statesAfter(bloc, new SubscriptionEventFetchSwapBottles(subscription(), free));
  const lines = wines().batchCase!.batchCaseLines!;
  const replacedProduct = lines.find((line) => line.free === free)!.product!;
  const newProduct = bloc.buildSwapOptions(replacedProduct)[1]!;
  return () =>
    new SubscriptionEventSwapBottle({
      replacedProduct,
      newProduct,
      customerSubscription: subscription(),
      free,
    });
}

type Kind = [
  path: string,
  prepare: (customer: Hamish) => Promise<() => SubscriptionChangeEvent>,
  read: (customer: Hamish) => unknown,
];

const kinds: Record<string, Kind> = {
  skip: [
    'account/skip-customer-subscription',
    async ({ subscription }) =>
      () =>
        new SubscriptionEventSkip(subscription()),
    ({ wines }) => wines().caseSkipped,
  ],
  swap: [`account/subscriptions/${cellaroId}/products/swap`, swapOf, bottlesOf],
  cancellation: [
    'account/cancel-customer-subscription',
    async ({ subscription }) =>
      () =>
        new SubscriptionEventCancel(subscription(), 22),
    ({ subscription }) => subscription().isCancelled,
  ],
  'new price': [
    'account/update-customer-subscription',
    async ({ subscription }) =>
      () =>
        new SubscriptionEventEdit(subscription(), { pricePointId: 7 }),
    ({ subscription }) => subscription().pricePointId,
  ],
  'new mix': [
    'account/update-customer-subscription',
    async ({ subscription }) =>
      () => {
        const [red] = withEditableSplit(subscription()).customerSubscriptionDefinedSplitTypes!;
        const definedSplitTypes = [Object.assign(red!, { quantity: 10 })];
        return new SubscriptionEventEdit(subscription(), { definedSplitTypes });
      },
    ({ subscription }) =>
      JSON.stringify(
        subscription().customerSubscriptionDefinedSplitTypes?.map(({ quantity }) => quantity),
      ),
  ],
};

describe.each(Object.keys(kinds))('a change of a subscription (%s)', (name) => {
  const [path, prepare, read] = kinds[name]!;

  const refused = { outcome: 'refused', refusal: 'Sorry, we could not do that just now.' };

  test.each([
    ['is applied', undefined, 1, { outcome: 'done' }, 0],
    ['returns the reason if the change is refused', { fault: 'code', value: 400 }, 1, refused, 0],
    ['is applied if only the response is lost', { fault: 'lost' }, 1, { outcome: 'done' }, 0],
    [
      'is applied if the OS resends the request',
      { fault: 'lostSilently' },
      1,
      { outcome: 'done' },
      0,
    ],
    [
      'is applied if the back end handles the request after the connection was lost',
      { fault: 'late', value: 8_000 },
      1,
      { outcome: 'done' },
      0,
    ],
    ['shows an error if the request never arrives', { fault: 'drop' }, 1, { outcome: 'lost' }, 1],
    ['is sent once after a double tap', undefined, 2, { outcome: 'done' }, 0],
  ])('%s', async (_, fault, taps, progress, reportCount) => {
    const customer = await signInHamish();
    const createEvent = await prepare(customer);
    const before = read(customer);
    if (fault) await customer.control('fault', { method: 'POST', path, ...fault });
    const events = Array.from({ length: taps }, createEvent);
    jest.useFakeTimers();
    await Promise.all(events.map(customer.send));
    expect(customer.bloc.changes.progressOf(events[0])).toEqual(progress);
    expect(customer.changes()).toHaveLength(1);
    expect(read(customer) !== before).toBe(progress.outcome === 'done');
    expect(customer.reports).toHaveLength(reportCount);

    // A reload must not change what the app shows.
    const shown = read(customer);
    await statesAfter(customer.bloc, new SubscriptionEventFetch());
    expect(read(customer)).toEqual(shown);
  });

  test("shows a change after its response was lost, and doesn't resend the change", async () => {
    const customer = await signInHamish();
    const createEvent = await prepare(customer);
    const before = read(customer);
    const next = createEvent();
    const { responses, ownResponse } = customer;
    const readCalls = [
      'GET account/subscriptions',
      `GET v2/account/subscriptions/${cellaroId}/wines`,
    ];
    responses[`POST ${path}`] = async (request) => {
      await ownResponse(request);
      for (const call of readCalls) responses[call] = noResponse;
      return noResponse();
    };
    jest.useFakeTimers();
    expect(await customer.send(createEvent())).toEqual({ outcome: 'lost' });
    for (const call of readCalls) delete responses[call];
    const { bloc, subscription } = customer;
    await statesAfter(bloc, new SubscriptionEventFetchSwapBottles(subscription(), true));
    expect(read(customer)).not.toEqual(before);
    expect(await customer.send(next)).toEqual({ outcome: 'done' });
    expect(customer.changes()).toHaveLength(1);
  });
});

const nextCaseCall = (id = cellaroId) => `GET v2/account/subscriptions/${id}/wines`;

/** Makes all requests for the next case fail once the app has sent a change to `path`. The change itself is applied. */
function failNextCaseAfter({ responses, ownResponse }: Hamish, path: string, id?: number): void {
  responses[`POST ${path}`] = async (request) => {
    responses[nextCaseCall(id)] = noResponse;
    return ownResponse(request);
  };
}

test('shows a swapped bottle as soon as the next case can be reloaded', async () => {
  const customer = await signInHamish();
  const { responses, bloc, send } = customer;
  const createEvent = await swapOf(customer);
  const before = bottlesOf(customer);
  failNextCaseAfter(customer, kinds['swap']![0]);
  expect(await send(createEvent())).toEqual({ outcome: 'done' });
  expect(bottlesOf(customer)).toBe(before);
  delete responses[nextCaseCall()];
  await statesAfter(bloc, new SubscriptionEventFetchSwapBottles(customer.subscription(), true));
  expect(bottlesOf(customer)).not.toBe(before);
});

test('sends the same swap a second time, even if the case failed to reload after the first', async () => {
  const customer = await signInHamish();
  const { responses, changes, send } = customer;
  const [path] = kinds['swap']!;
  const createEvent = await swapOf(customer, false);
  failNextCaseAfter(customer, path);
  await send(createEvent());
  delete responses[nextCaseCall()];
  responses[`POST ${path}`] = noResponse;
  jest.useFakeTimers();
  expect(await send(createEvent())).toEqual({ outcome: 'lost' });
  expect(changes()).toHaveLength(2);
});

test.each<[string, Kind[1]]>([
  ['skip', kinds['skip']![1]],
  ['swap', swapOf],
  [
    'postponement',
    async ({ subscription }) =>
      () =>
        new SubscriptionEventPostpone(subscription(), daysFromNow(95)),
  ],
  [
    'new address',
    async ({ allAddresses: [, shippingAddress], subscription }) =>
      () =>
        new SubscriptionEventChangeNextCaseDetails(subscription(), { shippingAddress }),
  ],
  [
    'new card',
    async ({ creditCards: [, card], wines }) =>
      () =>
        new SubscriptionEventChangeCaseDetails(wines(), { card }, false),
  ],
])(
  'applies a %s to a new next case only after the customer has seen that case',
  async (_, prepare) => {
    const customer = await signInHamish();
    const { responses, bloc, changes, onWebsite, reports, send, shop, wines } = customer;
    const createEvent = await prepare(customer);
    const [stored] = shop.shop.customerByEmail('hamish.rennie@example.com')!.subscriptions;
    const nextCase: NextCase = { ...stored!.nextCase, arrivesIn: [71, 75] };
    await onWebsite({ subscriptions: { [cellaroId]: { dueIn: 84, nextCase } } });
    // Let the next case fail to reload, so that the customer still sees the previous one.
    responses[nextCaseCall()] = noResponse;
    await statesAfter(bloc, new SubscriptionEventFetch(true));
    delete responses[nextCaseCall()];
    expect(await send(createEvent())).toEqual({ outcome: 'refused' });
    expect(changes()).toEqual([]);
    const error = expect.stringContaining(`due c. ${wines().formattedNextOrderDueDate}`);
    expect(reports).toMatchObject([{ error }]);
    expect(await send(createEvent())).toEqual({ outcome: 'done' });
    expect(changes()).toHaveLength(1);
  },
);

test('skips the case that the customer has seen, even if its state has changed since it was loaded', async () => {
  const reserved = 880_000 + 51_008;
  const customer = await signInHamish(reserved);
  const { responses, onWebsite, send, subscription } = customer;
  await onWebsite({
    subscriptions: {
      // While the shop is preparing a case (`PENDING`), `dueIn` can already be the due date of the following case.
      [reserved]: { dueIn: 555, nextCase: { state: 'PENDING', arrivesIn: [186, 190] } },
    },
  });
  failNextCaseAfter(customer, kinds['skip']![0], reserved);
  failNextCaseAfter(customer, 'account/unskip-customer-subscription.json', reserved);
  for (const Change of [SubscriptionEventSkip, SubscriptionEventUnskip, SubscriptionEventSkip]) {
    expect(await send(new Change(subscription()))).toEqual({ outcome: 'done' });
    delete responses[nextCaseCall(reserved)];
  }
});

test('applies a change to the next case, even if its dates have changed since the customer saw it', async () => {
  const customer = await signInHamish();
  const { allAddresses, bloc, onWebsite, reports, send, shop, subscription } = customer;
  const [stored] = shop.shop.customerByEmail('hamish.rennie@example.com')!.subscriptions;
  const nextCase: NextCase = { ...stored!.nextCase, arrivesIn: [13, 17] };
  await onWebsite({ subscriptions: { [cellaroId]: { nextCase } } });
  bloc.emitEvent(new SubscriptionEventPostpone(subscription(), daysFromNow(67)));
  const details = { shippingAddress: allAddresses[1] };
  const redirection = new SubscriptionEventChangeNextCaseDetails(subscription(), details);
  expect(await send(redirection)).toEqual({ outcome: 'done' });
  expect(stored!.nextCase).toMatchObject({
    postponedTo: 67,
    shippingAddressId: details.shippingAddress!.id,
  });
  expect(reports).toEqual([]);
});

test('keeps earlier changes when the customer makes another one', async () => {
  const customer = await signInHamish();
  const { allAddresses, bloc, creditCards, send, subscription, wines } = customer;
  const [home, farm, shetland] = allAddresses;
  const [visa, mastercard] = creditCards;
  const [red] = withEditableSplit(subscription()).customerSubscriptionDefinedSplitTypes!;
  const definedSplitTypes = [Object.assign(red!, { quantity: 12 })];
  const [, date = 0] = wines().batchMembership!.postponeDates!;

  await send(new SubscriptionEventEdit(subscription(), { frequency: 3, pricePointId: 7 }));
  await send(
    new SubscriptionEventChangeDetails(subscription(), { quantity: 12, definedSplitTypes }),
  );
  for (const [refusedChange, refusal] of [
    [new SubscriptionEventEdit(subscription(), { quantity: 18 }), texts.settings],
    [
      new SubscriptionEventChangeCaseDetails(wines(), { shippingAddress: shetland }, true),
      texts.address,
    ],
  ] as const) {
    expect(await send(refusedChange)).toEqual({ outcome: 'refused', refusal });
  }
  await send(new SubscriptionEventChangeCaseDetails(wines(), { shippingAddress: farm }, true));
  await send(new SubscriptionEventChangeNextCaseDetails(subscription(), { card: mastercard }));
  await send(new SubscriptionEventPostpone(subscription(), date));

  const settings = () => {
    const { batchMembership, customerSubscription: current } = wines();
    return {
      instructions: [current!.quantity, current!.frequency, current!.pricePointId],
      split: current!.customerSubscriptionDefinedSplitTypes?.map(({ quantity }) => quantity),
      allCases: [current!.shipAddressId, current!.billAddressId, current!.creditCardId],
      nextCase: [
        batchMembership!.shippingAddressId,
        batchMembership!.billingAddressId,
        batchMembership!.creditCardId,
        batchMembership!.postponeDate,
      ],
    };
  };
  const expected = {
    instructions: [12, 3, 7],
    split: [12],
    allCases: [farm!.id, home!.id, visa!.id],
    nextCase: [farm!.id, home!.id, mastercard!.id, date],
  };
  expect(settings()).toEqual(expected);
  expect(bloc.store.listedSubscription(cellaroId)).toBe(subscription());
  await statesAfter(bloc, new SubscriptionEventFetch());
  expect(settings()).toEqual(expected);
});

/**
 * Removes all fields of the subscriptions except `id` and `updateRequest`, because the back end can omit the others.
 */
const withFewFields = ({
  customerSubscriptionList,
  ...others
}: Record<string, { id: number; updateRequest: object }[]>) => ({
  ...others,
  customerSubscriptionList: customerSubscriptionList!.map(({ id, updateRequest }) => {
    return { id, updateRequest };
  }),
});

test.each<[string, (customer: Hamish) => SubscriptionChangeEvent, object]>([
  [
    'a new frequency',
    ({ subscription }) => new SubscriptionEventEdit(subscription(), { frequency: 3 }),
    { frequency: 3 },
  ],
  [
    'a new card',
    ({ creditCards: [, card], wines }) =>
      new SubscriptionEventChangeCaseDetails(wines(), { card }, true),
    { creditCardId: 88_502 },
  ],
  [
    'a new mix of wines',
    ({ subscription }) => {
      const [red] = withEditableSplit(subscription()).customerSubscriptionDefinedSplitTypes!;
      const definedSplitTypes = [Object.assign(red!, { quantity: 12 })];
      return new SubscriptionEventChangeDetails(subscription(), { definedSplitTypes });
    },
    { split: { 'Smooth Red': 12 } },
  ],
  ['a skip', ({ subscription }) => new SubscriptionEventSkip(subscription()), { isSkipped: true }],
  [
    'a cancellation',
    ({ subscription }) => new SubscriptionEventCancel(subscription(), 22),
    { isCancelled: true },
  ],
])(
  'keeps settings that were changed on the website when the customer then makes a change in the app: %s',
  async (_, change, changes) => {
    const customer = await signInHamish();
    const { allAddresses, responses, onWebsite, ownResponse, send, shop } = customer;
    const farm = allAddresses[1]!.id!;
    const websiteChanges = {
      shipAddressId: farm,
      billAddressId: farm,
      quantity: 12,
      pricePointId: 8,
    };
    await onWebsite({ subscriptions: { [cellaroId]: websiteChanges } });
    responses['GET account/subscriptions'] = async (request) => {
      const { responseData } = JSON.parse((await ownResponse(request)).body);
      return { data: withFewFields(responseData) };
    };
    expect(await send(change(customer))).toEqual({ outcome: 'done' });
    const stored = shop.shop.customerByEmail('hamish.rennie@example.com')!.subscriptions[0]!;
    expect(stored).toMatchObject({ ...websiteChanges, ...changes });
    expect(stored.nextCase.shippingAddressId ?? farm).toBe(farm);
  },
);

test('sends one request if the customer makes the same change on two sheets', async () => {
  const { bloc, changes, holdResponses, subscription } = await signInHamish();
  const release = holdResponses('POST account/skip-customer-subscription');
  bloc.emitEvent(new SubscriptionEventSkip(subscription()));
  await statesAfter(bloc, new SubscriptionEventFetch());
  const second = new SubscriptionEventSkip(subscription());
  await statesAfter(bloc, second);
  await release(0);
  expect(bloc.changes.progressOf(second)?.outcome).toBe('done');
  expect(changes()).toHaveLength(1);
});

test('keeps the latest change when an earlier one reaches the back end late', async () => {
  const { bloc, control, subscription } = await signInHamish();
  const path = 'account/update-customer-subscription';
  await control('fault', { method: 'POST', path, fault: 'late', value: 8_000 });
  jest.useFakeTimers();
  bloc.emitEvent(new SubscriptionEventEdit(subscription(), { pricePointId: 7 }));
  await jest.advanceTimersByTimeAsync(2_000);
  await statesAfter(bloc, new SubscriptionEventEdit(subscription(), { pricePointId: 8 }));
  await statesAfter(bloc, new SubscriptionEventFetch());
  expect(subscription().pricePointId).toBe(8);
});

test('sends each of several quick changes, even if the last one repeats the first', async () => {
  const { bloc, changes, subscription } = await signInHamish();
  for (const frequency of [3, 2]) {
    bloc.emitEvent(new SubscriptionEventEdit(subscription(), { frequency }));
  }
  await statesAfter(bloc, new SubscriptionEventEdit(subscription(), { frequency: 3 }));
  expect(changes()).toHaveLength(3);
  expect(subscription().frequency).toBe(3);
});

test('treats a cancellation as refused if the subscription in the response is still active', async () => {
  const { responses, send, subscription } = await signInHamish();
  const customerSubscription = { id: cellaroId, statusCode: 'Active' };
  responses['POST account/cancel-customer-subscription'] = { data: { customerSubscription } };
  const progress = await send(new SubscriptionEventCancel(subscription()));
  expect([progress?.outcome, subscription().isCancelled]).toEqual(['refused', false]);
});

test('confirms a cancellation from the list of subscriptions if its response is lost and the next case fails to load', async () => {
  const customer = await signInHamish();
  const { control, send, subscription } = customer;
  const path = kinds['cancellation']![0];
  failNextCaseAfter(customer, path);
  await control('fault', { method: 'POST', path, fault: 'lost' });
  jest.useFakeTimers();
  const progress = await send(new SubscriptionEventCancel(subscription()));
  expect([progress?.outcome, subscription().isCancelled]).toEqual(['done', true]);
});

test('reloads the list of subscriptions if a change was applied while the list was loading', async () => {
  const { bloc, changes, holdResponses, send, subscription } = await signInHamish();
  const previous = bloc.subscriptionsResponse;
  const release = holdResponses('GET account/subscriptions');
  bloc.emitEvent(new SubscriptionEventFetch());
  await send(new SubscriptionEventEdit(subscription(), { frequency: 3 }));
  // The app requests the list three times: to show it, to send the change, and to replace the stale response.
  for (const index of [0, 1, 2]) await release(index);
  expect(changes()).toHaveLength(1);
  expect(bloc.subscriptionsResponse).not.toBe(previous);
  expect(subscription().frequency).toBe(3);
});

test('keeps changed settings that the response omits', async () => {
  const { responses, bloc, ownResponse, send, subscription } = await signInHamish();
  const path = 'POST account/update-customer-subscription';
  responses[path] = async (request) => {
    await ownResponse(request);
    return { data: { customerSubscription: { id: cellaroId } } };
  };
  responses[nextCaseCall()] = { status: 502 };
  const [red] = withEditableSplit(subscription()).customerSubscriptionDefinedSplitTypes!;
  const definedSplitTypes = [Object.assign(red!, { quantity: 12 })];
  await send(
    new SubscriptionEventChangeDetails(subscription(), { quantity: 12, definedSplitTypes }),
  );
  await send(new SubscriptionEventEdit(subscription(), { frequency: 3 }));
  await statesAfter(bloc, new SubscriptionEventFetch());
  const { customerSubscriptionDefinedSplitTypes: split, frequency, quantity } = subscription();
  expect([quantity, frequency, split?.map((each) => each.quantity)]).toEqual([12, 3, [12]]);
});

test('leaves the next case unchanged if the back end refuses a new address for all cases', async () => {
  const { allAddresses, changes, send, wines } = await signInHamish();
  const shippingAddress = allAddresses[3];
  await send(new SubscriptionEventChangeCaseDetails(wines(), { shippingAddress }, true));
  expect(changes()).toEqual(['POST account/update-customer-subscription']);
  expect(wines().batchMembership?.shippingAddressId).toBe(allAddresses[0]!.id);
});

test('skips a case, restores it, then cancels the subscription and sends the reason', async () => {
  const customer = await signInHamish(880_000 + 51_008);
  const { bloc, changes, control, reports, send, subscription, wines } = customer;
  await send(new SubscriptionEventSkip(subscription()));
  expect(wines().canUnskipSubscription).toBe(true);
  expect(await send(new SubscriptionEventUnskip(subscription()))).toEqual({ outcome: 'done' });
  expect(wines().caseSkipped).toBe(false);

  const cancelled = subscription();
  const home = HomeBloc.instance();
  home.nextCases = [{ kind: HomePromo.vellaraNextCaseReady, item: wines() }];
  await send(new SubscriptionEventCancel(cancelled));
  expect(home.nextCases).toEqual([]);
  const path = 'account/update-customer-subscription';
  await control('fault', { method: 'POST', path, fault: 'code', value: 400 });
  await send(new SubscriptionEventCancelFeedback(cancelled, 22));
  expect(reports).toHaveLength(1);
  const feedback = new SubscriptionEventCancelFeedback(cancelled, 23, 'Moving abroad');
  expect(await send(feedback)).toEqual({ outcome: 'done' });
  expect(changes()).toHaveLength(5);
  await statesAfter(bloc, new SubscriptionEventFetch());
  expect(bloc.subscriptionsResponse?.runningSubscriptions).toHaveLength(2);
});

describe('if the back end has no list for customers without subscriptions', () => {
  const cancelPath = 'account/cancel-customer-subscription';
  const feedbackPath = 'account/update-customer-subscription';
  test.each([
    [
      'sends the reason for a cancellation, even if the cancellation was slow',
      cancelPath,
      { fault: 'slow', value: 3_000 },
    ],
    [
      'sends the reason for a cancellation if the response to the cancellation is lost',
      cancelPath,
      { fault: 'lost' },
    ],
    [
      'shows no error if the response to the reason for a cancellation is lost',
      feedbackPath,
      { fault: 'lost' },
    ],
    [
      'resends the reason for a cancellation if the first request never arrived',
      feedbackPath,
      { fault: 'drop' },
    ],
  ])('%s', async (_, path, fault) => {
    const emailAddress = 'clara.whitcombe@example.com';
    const { control, reports, shop } = await localShop({}, { emailAddress });
    jest.useFakeTimers();
    const bloc = SubscriptionBloc.instance();
    const terms = { subscriptionId: 3, frequency: 2, pricePointId: 6 };
    await statesAfter(bloc, new SubscriptionEventPostSubscription(6, terms));
    await statesAfter(bloc, new SubscriptionEventFetch());
    const subscription = bloc.subscriptionsResponse!.runningSubscriptions[0]!;
    await control('fault', { method: 'POST', path, ...fault });
    for (const event of [
      new SubscriptionEventCancel(subscription),
      new SubscriptionEventCancelFeedback(subscription, 23, 'Moving abroad'),
    ]) {
      await statesAfter(bloc, event);
      expect(bloc.changes.progressOf(event)).toEqual({ outcome: 'done' });
    }
    expect(reports).toEqual([]);
    expect(shop.shop.customerByEmail(emailAddress)!.subscriptions).toMatchObject([
      { isCancelled: true, cancellation: { reasonId: 23, text: 'Moving abroad' } },
    ]);
  });
});

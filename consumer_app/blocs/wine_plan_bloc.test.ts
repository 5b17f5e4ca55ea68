import { Product } from '../model/product/product';
import type { WinePlanModel } from '../model/wine_plan/wine_plan_model';
import { SubscriptionService } from '../services/subscription_service';
import { endLifetime } from '../shared/singletons';
import { noResponse, someCaller } from '../testing/back_end';
import { flagsSet, settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import {
  WinePlanEventCancel,
  WinePlanEventEdit,
  WinePlanEventFetchNextCase,
  WinePlanEventGetSwapBottles,
  WinePlanEventSkip,
  WinePlanEventSwapBottle,
} from './events/bloc_wine_plan_event';
import type { WinePlanEvent } from './events/bloc_wine_plan_event';
import { SubscriptionEventFetch } from './events/bloc_subscription_event';
import { SubscriptionBloc } from './subscription_bloc';
import { keepOrder } from './wine_plan/keep_order';
import { WinePlanBloc } from './wine_plan_bloc';

afterEach(() => endLifetime('customer'));
afterEach(() => void jest.useRealTimers());

const skipPath = 'v1/customer/wineplan/case/skip';
const editPath = 'v1/customer/wineplan/options';
const planCall = 'GET v1/customer/wineplan/model';

async function customer(emailAddress = 'emma.harding@example.com') {
  const shop = await localShop({}, { emailAddress });
  const readModel = async () =>
    (await SubscriptionService.instance().fetchWinePlanModel(someCaller))!;
  const model = await readModel();
  const bloc = new WinePlanBloc(model);
  const send = async (event: WinePlanEvent) => (await statesAfter(bloc, event)).map(flagsSet);
  const changes = () => shop.calls.filter((call) => call.startsWith('POST'));
  return { ...shop, bloc, changes, model, readModel, send };
}

type Customer = Awaited<ReturnType<typeof customer>>;

test.each([
  ['accepted', undefined, 1, ['skipped'], 1, 0],
  ['refused', { fault: 'code', value: 400 }, 1, ['hasNetworkFailure'], 0, 1],
  ['response lost', { fault: 'lost' }, 1, ['skipped'], 1, 0],
  ['response lost, applied 8 s later', { fault: 'late', value: 8_000 }, 1, ['skipped'], 1, 0],
  ['request lost', { fault: 'drop' }, 1, ['hasNetworkFailure', 'needsReload'], 0, 1],
  ['double tap', undefined, 2, ['skipped'], 1, 0],
])('skips the next case at most once: %s', async (_, fault, taps, flags, skips, reportCount) => {
  const { bloc, changes, control, model, readModel, reports } = await customer();
  const { id: first = 0 } = model.nextBatch!;
  if (fault) await control('fault', { method: 'POST', path: skipPath, ...fault });
  jest.useFakeTimers();
  const events = Array.from({ length: taps }, () => new WinePlanEventSkip(model));
  const [states] = await Promise.all(events.map((event) => statesAfter(bloc, event)));
  expect(flagsSet(states!.at(-1)!)).toEqual(flags);
  expect(changes()).toHaveLength(1);
  expect(reports).toHaveLength(reportCount);
  expect([model.nextBatch?.id, (await readModel()).nextBatch?.id]).toEqual([
    first + skips,
    first + skips,
  ]);
  expect(model.batchAssortment?.caseCutOffDate).toEqual(model.nextBatch?.cutOffDate);
});

test('sends a change once, even if the customer reopens the plan while the change is in flight', async () => {
  const { changes, control, model, readModel, send } = await customer();
  await control('fault', { method: 'POST', path: skipPath, fault: 'late', value: 8_000 });
  await control('fault', { method: 'POST', path: editPath, fault: 'late', value: 8_000 });
  const { id: first = 0 } = model.nextBatch!;
  const reopened = new WinePlanBloc(await readModel());
  jest.useFakeTimers();
  void send(new WinePlanEventSkip(model));
  await settled();
  expect(
    (await statesAfter(reopened, new WinePlanEventSkip(reopened.winePlanModel))).at(-1),
  ).toMatchObject({ skipped: true });
  expect(changes()).toHaveLength(1);
  expect((await readModel()).nextBatch?.id).toBe(first + 1);

  void send(new WinePlanEventEdit(model, { tierId: 3 }));
  await settled();
  reopened.emitEvent(new WinePlanEventEdit(model, { tierId: 1 }));
  await settled();
  // The customer chose tier 3, then tier 1, and now chooses tier 3 again, while the first change is still in flight.
  // The plan must end with tier 3.
  new WinePlanBloc(model).emitEvent(new WinePlanEventEdit(model, { tierId: 3 }));
  await jest.advanceTimersByTimeAsync(20_000);
  expect((await readModel()).tier?.id).toBe(3);
});

test('skips a case only once, even if the customer restarts the app and skips the same case again', async () => {
  const { changes, control, readModel, send } = await customer();
  await control('fault', { method: 'POST', path: skipPath, fault: 'late', value: 8_000 });
  jest.useFakeTimers();
  const { id: first = 0 } = (await readModel()).nextBatch!;
  void send(new WinePlanEventSkip(await readModel()));
  await settled();
  endLifetime('customer');
  const model = await readModel();
  const states = statesAfter(new WinePlanBloc(model), new WinePlanEventSkip(model));
  await jest.advanceTimersByTimeAsync(12_000);
  expect((await states).at(-1)).toMatchObject({ skipped: true });
  expect([changes().length, (await readModel()).nextBatch?.id]).toEqual([1, first + 1]);
  // The wine plan now shows the next case. Skipping that case is a new change, so it is sent.
  expect(
    (await statesAfter(new WinePlanBloc(model), new WinePlanEventSkip(model))).at(-1),
  ).toMatchObject({ skipped: true });
  expect(changes()).toHaveLength(2);
});

test.each<[string, (customer: Customer) => Promise<() => WinePlanEvent>, string]>([
  [
    'skip',
    async ({ model }) =>
      () =>
        new WinePlanEventSkip(model),
    'skipped',
  ],
  [
    'swap',
    async ({ bloc, send }) => {
      await send(new WinePlanEventFetchNextCase());
      const { id = 0 } = bloc.winePlan.value!.mobileProducts![0]!;
      await send(new WinePlanEventGetSwapBottles(id));
      const { id: added = 0 } = bloc.swapOptions.value!.productList![0]!;
      return () => new WinePlanEventSwapBottle(id, added);
    },
    'swapped',
  ],
])(
  'sends no %s if the displayed case was skipped on the website, and shows the next case',
  async (_, prepare, expectedFlag) => {
    const opened = await customer();
    const { changes, model, onWebsite, readModel, reports, send } = opened;
    const createEvent = await prepare(opened);
    await onWebsite({ winePlan: { skips: 1, dueIn: 78 } });
    const { nextBatch } = await readModel();
    expect((await send(createEvent())).at(-1)).toContain('hasNetworkFailure');
    expect(changes()).toEqual([]);
    expect(reports).toMatchObject([
      { error: expect.stringContaining(`due c. ${nextBatch!.formattedBatchDate}`) },
    ]);
    expect(model.nextBatch).toEqual(nextBatch);
    expect((await send(createEvent())).at(-1)).toContain(expectedFlag);
    expect(changes()).toHaveLength(1);
  },
);

test('shows an error if a change fails after the page of the wine plan was closed', async () => {
  const { responses, bloc, model, reports } = await customer();
  responses[planCall] = noResponse;
  bloc.emitEvent(new WinePlanEventEdit(model, { tierId: 3 }));
  await Promise.resolve();
  bloc.dispose();
  await settled();
  expect(reports).toHaveLength(1);
});

test('sends no second skip while the result of the first one is unknown', async () => {
  const { responses, changes, control, model, ownResponse, readModel, send } = await customer(
    'ravi.chandrasekaran@example.com',
  );
  await control('fault', { method: 'POST', path: skipPath, fault: 'lost' });
  responses[`POST ${skipPath}`] = (request) => {
    responses[planCall] = noResponse;
    return ownResponse(request);
  };
  jest.useFakeTimers();
  await send(new WinePlanEventSkip(model));
  for (const call of [planCall, `POST ${skipPath}`]) delete responses[call];
  expect((await send(new WinePlanEventSkip(model))).at(-1)).toEqual(['skipped']);
  expect(changes()).toHaveLength(1);
  const next = new WinePlanEventSkip(await readModel());
  expect((await send(next)).at(-1)).toEqual(['needsReload', 'skipped']);
  expect(changes()).toHaveLength(2);
});

test('keeps the previous option if the new one is refused, keeps options changed on the website, and cancels the plan despite a lost response', async () => {
  const { control, model, onWebsite, readModel, reports, send } = await customer();
  const ids = ({ optionForm }: WinePlanModel) =>
    [optionForm?.winePlanCaseSize, optionForm?.winePlanFrequencies, optionForm?.winePlanTier].map(
      (each) => each?.id,
    );
  await control('fault', { method: 'POST', path: editPath, fault: 'code', value: 400 });
  await send(new WinePlanEventEdit(model, { tierId: 3 }));
  expect(ids(model)).toEqual([2, 2, 2]);
  await onWebsite({ winePlan: { frequencyId: 3 } });
  await send(new WinePlanEventEdit(model, { caseSizeId: 1 }));
  expect([ids(model), ids(await readModel())]).toEqual([
    [1, 3, 2],
    [1, 3, 2],
  ]);

  await control('fault', {
    method: 'POST',
    path: 'v1/customer/wineplan/cancel',
    fault: 'lostSilently',
  });
  reports.length = 0;
  const states = await send(new WinePlanEventCancel());
  expect(states.at(-1)).toEqual(['needsReload', 'cancelled']);
  expect(reports).toEqual([]);
  expect((await readModel()).container).toBeUndefined();
});

test('shows the new wine of a swap in the position of the previous one', async () => {
  const { bloc, holdResponses, send } = await customer();
  await send(new WinePlanEventFetchNextCase());
  const before = bloc.winePlan.value!.mobileProducts!.map(({ id }) => id!);
  const release = holdResponses(`GET v1/customer/wineplan/case/products/${before[0]}/swap`);
  await send(new WinePlanEventGetSwapBottles(before[0]!));
  await send(new WinePlanEventGetSwapBottles(before[1]!));
  const { value: options } = bloc.swapOptions;
  await release(0);
  expect(bloc.swapOptions.value).toBe(options);

  const { id: added = 0 } = options!.productList![0]!;
  expect((await send(new WinePlanEventSwapBottle(before[1]!, added))).at(-1)).toContain('swapped');
  await send(new WinePlanEventFetchNextCase());
  expect(bloc.winePlan.value!.mobileProducts!.map(({ id }) => id)).toEqual(before.with(1, added));
});

test.each([
  [
    [1, 2, 3],
    [4, 1, 3],
    [1, 4, 3],
  ],
  [
    [1, 2, 3],
    [3, 4, 5],
    [4, 5, 3],
  ],
  [
    [1, 2, 3],
    [3, 1, 2],
    [3, 1, 2],
  ],
  [
    [1, 2, 3],
    [4, 3, 2, 1],
    [4, 3, 2, 1],
  ],
  [[], [2, 1], [2, 1]],
])(
  'keeps wines in position only after a swap: the case %p, reloaded as %p, is shown as %p',
  (previous, reloaded, shown) => {
    const wines = (ids: number[]) => ids.map((id) => new Product({ id }));
    expect(keepOrder(wines(previous), wines(reloaded))?.map(({ id }) => id)).toEqual(shown);
  },
);

test('shows an error if a swap is refused, even if another swap has added the same wine to the case', async () => {
  const { responses, bloc, ownResponse, reports, send } = await customer();
  await send(new WinePlanEventFetchNextCase());
  const [first = 0, second = 0] = bloc.winePlan.value!.mobileProducts!.map(({ id }) => id);
  await send(new WinePlanEventGetSwapBottles(first));
  const [{ id: added = 0 } = {}] = bloc.swapOptions.value!.productList!;
  const swap = `POST v1/customer/wineplan/case/products/${first}/swap`;
  responses[swap] = async (request) => {
    const body = JSON.stringify({ newProductId: added, oldProductId: second });
    await ownResponse({ ...request, body });
    return ownResponse(request);
  };
  const states = await send(new WinePlanEventSwapBottle(first, added));
  expect(states.at(-1)).toEqual(['hasNetworkFailure', 'swap']);
  expect(reports).toMatchObject([{ error: 'This case cannot be changed any more.' }]);
});

test('applies both swaps if the customer makes the second one while the first is being saved', async () => {
  const { bloc, changes, send } = await customer();
  await send(new WinePlanEventFetchNextCase());
  const [first = 0, second = 0] = bloc.winePlan.value!.mobileProducts!.map(({ id }) => id);
  await send(new WinePlanEventGetSwapBottles(first));
  const [one = 0, other = 0] = bloc.swapOptions.value!.productList!.map(({ id }) => id);
  bloc.emitEvent(new WinePlanEventSwapBottle(first, one));
  await send(new WinePlanEventSwapBottle(second, other));
  await send(new WinePlanEventFetchNextCase());
  expect(changes()).toHaveLength(2);
  const { mobileProducts } = bloc.winePlan.value!;
  expect(mobileProducts!.slice(0, 2).map(({ id }) => id)).toEqual([one, other]);
});

test('keeps an edited option when a stale response arrives', async () => {
  const { holdResponses } = await customer();
  const subscriptions = SubscriptionBloc.instance();
  await statesAfter(subscriptions, new SubscriptionEventFetch());
  const release = holdResponses(planCall);
  await statesAfter(subscriptions, new SubscriptionEventFetch());
  const model = subscriptions.winePlanModel!;
  await statesAfter(new WinePlanBloc(model), new WinePlanEventEdit(model, { tierId: 3 }));
  // Let the edit finish first. The response to the earlier reload arrives last, and contains the previous tier.
  for (const index of [1, 0]) await release(index);
  expect(subscriptions.winePlanModel?.tier?.id).toBe(3);
});

test('requests no reload of the plan after "Cancel" in the password prompt', async () => {
  const { responses, control, model, send } = await customer();
  responses[`POST ${skipPath}`] = async () => {
    await control('expire');
    return noResponse();
  };
  jest.useFakeTimers();
  expect((await send(new WinePlanEventSkip(model))).at(-1)).toEqual(['hasNetworkFailure']);
});

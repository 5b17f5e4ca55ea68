import { AuthenticationEventNetworkError } from './events/bloc_auth_event';
import {
  SorvinPaymentEventFetch,
  SorvinPaymentEventUpdate,
} from './events/bloc_sorvin_payment_event';
import { noResponse, unreachable } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { flagsSet } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { SorvinPaymentBloc } from './sorvin_payment_bloc';

const detailsCall = 'GET account/sorvin/details';
const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);

afterEach(() => void jest.useRealTimers());

async function openSavings(responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses);
  jest.useFakeTimers();
  const bloc = new SorvinPaymentBloc();
  bloc.emitEvent(new SorvinPaymentEventFetch());
  await seconds(3);
  const shownPayment = () => [bloc.sorvinDetails?.paymentAmount, bloc.sorvinDetails?.day];
  const shownErrors = () =>
    shop.reports.map((each) => (each as AuthenticationEventNetworkError).error);
  const update = (paymentAmount: number) =>
    bloc.emitEvent(new SorvinPaymentEventUpdate({ paymentAmount }));
  return { ...shop, bloc, shownPayment, shownErrors, update };
}

const offeredAmounts = (...paths: [path: string | null, priority?: number][]) => ({
  objects: paths.map(([contentPath, priority]) => ({ contentPath, priority })),
});

test.each<[string, object, current: number | null, choices: readonly number[] | undefined]>([
  [
    'offers the amounts in the order of their priority',
    offeredAmounts(['60', 3], ['30', 1], ['90', 2]),
    30,
    [30, 90, 60],
  ],
  [
    'offers the current amount first if the shop does not list it',
    offeredAmounts(['60', 3], ['30', 1], ['90', 2]),
    45,
    [45, 30, 90, 60],
  ],
  [
    'ignores entries that are not amounts',
    offeredAmounts(['sixty', 1], ['', 2], [null, 3], ['30', 4]),
    30,
    [30],
  ],
  ['offers each amount once', offeredAmounts(['30', 1], ['30.00', 2], ['40', 3]), 30, [30, 40]],
  ['fails if the shop lists no amounts', {}, 30, undefined],
  ['fails if the customer has no savings', offeredAmounts(['30', 1]), null, undefined],
])('%s', async (_, content, paymentAmount, choices) => {
  const { bloc } = await openSavings({
    'GET content/assortment': { data: content },
    [detailsCall]: { data: { paymentAmount } },
  });
  const { monthlyPaymentOptions = [], sorvinDetails } = bloc;
  expect(sorvinDetails?.amountsToChoose(monthlyPaymentOptions)).toEqual(choices);
  expect(bloc.hasFailed).toBe(!choices);
});

const refusal = 'You can save up to £500 a month.';

test.each<
  [string, object | undefined, amount: number, time: number, saved: number, told: string[]]
>([
  ['the change succeeds', undefined, 62.5, 0, 62.5, []],
  ['the response is lost', { fault: 'lost' }, 60, 0, 60, []],
  [
    'the change is applied after the connection was lost',
    { fault: 'late', value: 5_000 },
    60,
    10,
    60,
    [],
  ],
  ['the change never arrives', { fault: 'drop' }, 60, 10, 30, [unreachable]],
  ['the back end refuses the change', undefined, 600, 0, 30, [refusal]],
])(
  'shows the monthly amount that the back end has stored when %s',
  async (_, fault, amount, time, saved, errors) => {
    const { bloc, control, shop, ...savings } = await openSavings();
    if (fault) {
      await control('fault', { method: 'POST', path: 'account/sorvin/payments.json', ...fault });
    }
    const [, day] = savings.shownPayment();
    savings.update(amount);
    await seconds(time + 0.1);
    expect(savings.shownPayment()).toEqual([saved, day]);
    expect(shop.shop.customers[0]!.monthlyPayment?.paymentAmount).toBe(saved);
    expect(flagsSet(bloc.currentState!)).toEqual(saved === amount ? ['updated'] : []);
    expect(savings.shownErrors()).toEqual(errors);
  },
);

test('shows no amount while it is unknown whether a change was saved', async () => {
  const { responses, bloc, control, shownPayment, update } = await openSavings();
  await control('fault', { method: 'POST', path: 'account/sorvin/payments.json', fault: 'lost' });
  responses[detailsCall] = noResponse;
  update(60);
  await seconds(11);
  expect(shownPayment()).toEqual([undefined, undefined]);
  expect(flagsSet(bloc.currentState!)).toEqual(['isOutcomeUnknown']);
  // The back end responds again, and the customer taps "Retry" in the error dialog.
  delete responses[detailsCall];
  update(60);
  await seconds(1);
  expect(shownPayment()).toEqual([60, 2]);
});

test('ignores a stale response after the customer has changed the amount', async () => {
  const { bloc, holdResponses, shownPayment, update } = await openSavings();
  const release = holdResponses(detailsCall);
  bloc.emitEvent(new SorvinPaymentEventFetch());
  await seconds(0);
  update(60);
  await seconds(0);
  void release(1);
  void release(0);
  await seconds(1);
  expect(shownPayment()[0]).toBe(60);
});

test('hides the previous error while the reopened page is loading', async () => {
  const { responses, bloc } = await openSavings({ [detailsCall]: noResponse });
  expect(bloc.hasFailed).toBe(true);
  delete responses[detailsCall];
  bloc.begin(new SorvinPaymentEventFetch());
  expect(bloc.hasFailed).toBe(false);
});

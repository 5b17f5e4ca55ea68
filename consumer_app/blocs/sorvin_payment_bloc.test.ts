import { AuthenticationEventNetworkError } from './events/bloc_auth_event';
import {
  SorvinPaymentEventFetch,
  SorvinPaymentEventUpdate,
} from './events/bloc_sorvin_payment_event';
import { noResponse, unreachable } from '../testing/back_end';
import type { Answer } from '../testing/back_end';
import { flagsSet } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { SorvinPaymentBloc } from './sorvin_payment_bloc';

const read = 'GET account/sorvin/details';
const seconds = (count: number) => jest.advanceTimersByTimeAsync(count * 1000);

afterEach(() => void jest.useRealTimers());

async function openSavings(answers: Record<string, Answer> = {}) {
  const shop = await localShop(answers);
  jest.useFakeTimers();
  const bloc = new SorvinPaymentBloc();
  bloc.emitEvent(new SorvinPaymentEventFetch());
  await seconds(3);
  const saved = () => [bloc.sorvinDetails?.paymentAmount, bloc.sorvinDetails?.day];
  const told = () => shop.reports.map((each) => (each as AuthenticationEventNetworkError).error);
  const update = (paymentAmount: number) =>
    bloc.emitEvent(new SorvinPaymentEventUpdate({ paymentAmount }));
  return { ...shop, bloc, saved, told, update };
}

const offer = (...paths: [path: string | null, priority?: number][]) => ({
  objects: paths.map(([contentPath, priority]) => ({ contentPath, priority })),
});

test.each<[string, object, current: number | null, choices: readonly number[] | undefined]>([
  ['comes in the editors’ order', offer(['60', 3], ['30', 1], ['90', 2]), 30, [30, 90, 60]],
  ['has the present amount first', offer(['60', 3], ['30', 1], ['90', 2]), 45, [45, 30, 90, 60]],
  ['has no words', offer(['sixty', 1], ['', 2], [null, 3], ['30', 4]), 30, [30]],
  ['has each amount once', offer(['30', 1], ['30.00', 2], ['40', 3]), 30, [30, 40]],
  ['is missing', {}, 30, undefined],
  ['belongs to nobody’s savings', offer(['30', 1]), null, undefined],
])('a choice of amounts that %s', async (_, content, paymentAmount, choices) => {
  const { bloc } = await openSavings({
    'GET content/assortment': { data: content },
    [read]: { data: { paymentAmount } },
  });
  const { monthlyPaymentOptions = [], sorvinDetails } = bloc;
  expect(sorvinDetails?.amountsToChoose(monthlyPaymentOptions)).toEqual(choices);
  expect(bloc.hasFailed).toBe(!choices);
});

const refusal = 'You can save up to £500 a month.';

test.each<
  [string, object | undefined, amount: number, time: number, saved: number, told: string[]]
>([
  ['made', undefined, 62.5, 0, 62.5, []],
  ['made, but its answer is lost', { fault: 'lost' }, 60, 0, 60, []],
  ['made after the connection was cut', { fault: 'late', value: 5_000 }, 60, 10, 60, []],
  ['lost', { fault: 'drop' }, 60, 10, 30, [unreachable]],
  ['refused', undefined, 600, 0, 30, [refusal]],
])(
  'after a change that is %s, the savings are what the back end collects',
  async (_, fault, amount, time, saved, told) => {
    const { bloc, control, shop, ...savings } = await openSavings();
    if (fault) {
      await control('fault', { method: 'POST', path: 'account/sorvin/payments.json', ...fault });
    }
    const [, day] = savings.saved();
    savings.update(amount);
    await seconds(time + 0.1);
    expect(savings.saved()).toEqual([saved, day]);
    expect(shop.shop.customers[0]!.monthlyPayment?.paymentAmount).toBe(saved);
    expect(flagsSet(bloc.currentState!)).toEqual(saved === amount ? ['updated'] : []);
    expect(savings.told()).toEqual(told);
  },
);

test('while nobody can tell what is collected, nothing is shown as if it were', async () => {
  const { answers, bloc, control, saved, update } = await openSavings();
  await control('fault', { method: 'POST', path: 'account/sorvin/payments.json', fault: 'lost' });
  answers[read] = noResponse;
  update(60);
  await seconds(11);
  expect(saved()).toEqual([undefined, undefined]);
  expect(flagsSet(bloc.currentState!)).toEqual(['isUnclear']);
  // "Retry" in the dialog sends it again.
  delete answers[read];
  update(60);
  await seconds(1);
  expect(saved()).toEqual([60, 2]);
});

test('what was read before a change does not take its place', async () => {
  const { bloc, hold, saved, update } = await openSavings();
  const release = hold(read);
  bloc.emitEvent(new SorvinPaymentEventFetch());
  await seconds(0);
  update(60);
  await seconds(0);
  void release(1);
  void release(0);
  await seconds(1);
  expect(saved()[0]).toBe(60);
});

test('another visit begins without the failure of the last one', async () => {
  const { answers, bloc } = await openSavings({ [read]: noResponse });
  expect(bloc.hasFailed).toBe(true);
  delete answers[read];
  bloc.begin(new SorvinPaymentEventFetch());
  expect(bloc.hasFailed).toBe(false);
});

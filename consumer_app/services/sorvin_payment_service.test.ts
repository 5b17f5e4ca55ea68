import { unreachable, someCaller } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { AuthenticationEventNetworkError } from '../blocs/events/bloc_auth_event';
import { SorvinDetails } from '../model/account/sorvin_details';
import { SorvinPaymentService } from './sorvin_payment_service';

const increase = { method: 'POST', path: 'account/sorvin/payments/increase.json' };

test.each([
  ['is applied', undefined, 'done', 62.5, undefined],
  ['is applied, though its response is lost', { fault: 'lost' }, 'done', 62.5, undefined],
  [
    'is applied after the connection was lost',
    { fault: 'late', value: 5_000 },
    'done',
    62.5,
    undefined,
  ],
  ['never reaches the back end', { fault: 'drop' }, 'lost', 30, unreachable],
  [
    'is refused with HTTP status 200',
    { fault: 'code', value: 299, message: 'Not this month.' },
    'refused',
    30,
    'Not this month.',
  ],
])(
  'returns the result of a payment increase that %s',
  async (_, fault, outcome, paymentAmount, errorText) => {
    const { control, reports } = await localShop();
    if (fault) await control('fault', { ...increase, ...fault });
    const service = SorvinPaymentService.instance();
    jest.useFakeTimers();
    const increasing = service.increasePayment(62.5, someCaller);
    await jest.advanceTimersByTimeAsync(10_100);
    jest.useRealTimers();
    expect(await increasing).toBe(outcome);
    expect(await service.fetchSorvinDetails(someCaller)).toMatchObject({ paymentAmount });
    const errors = reports.map((report) => (report as AuthenticationEventNetworkError).error);
    expect(errors).toEqual(errorText === undefined ? [] : [errorText]);
  },
);

test('returns the monthly payments that members can choose from, and `SorvinDetails.none` for other customers', async () => {
  await localShop();
  const service = SorvinPaymentService.instance();
  expect(await service.fetchMonthlyPaymentOptions(someCaller)).toEqual([20, 40, 60, 100, 600]);
  await localShop({}, { emailAddress: 'priya.nair@example.com' });
  expect(await service.fetchSorvinDetails(someCaller)).toBe(SorvinDetails.none);
});

test.each([
  ['priya.nair', SorvinDetails.none],
  ['emma.harding', undefined],
])(
  'returns `SorvinDetails.none` after a 404 from a proxy only if the customer is not a member (%s)',
  async (name, expected) => {
    const emailAddress = `${name}@example.com`;
    const notFound = { status: 404, body: '<h1>Not found</h1>' };
    await localShop({ 'GET account/sorvin/details': notFound }, { emailAddress });
    expect(await SorvinPaymentService.instance().fetchSorvinDetails(someCaller)).toBe(expected);
  },
);

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { demoCustomer } from '../../../../local_backend/shop/seed/customers.ts';
import { WineCellaroBloc } from '../../../blocs/wine_cellaro_bloc';
import { SubscriptionPricePoint } from '../../../model/subscription/subscription_price_point';
import { signupRoutes } from '../../../routes/signup_routes';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { pageRoute } from '../../../shared/navigation/page_route';
import { endLifetime } from '../../../shared/singletons';
import { noResponse } from '../../../testing/back_end';
import type { ResponseOrHandler } from '../../../testing/back_end';
import { localShop } from '../../../testing/local_shop';
import { settle } from '../../../testing/settle';
import { AppNavigation } from '../../../widgets/navigation/app_navigation';
import { WineCellaroFirstCasePage } from './wine_cellaro_first_case_page';

const caseRequest = 'POST v1/dynamic-customer-case.json';
const pricePoint = new SubscriptionPricePoint({ id: 5, description: '£7 to £10' });

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
  endLifetime('customer');
});

/**
 * Opens the page. `requestedSplits` records the mix of wines in each request for a first case, `undefined` if the
 * customer hasn't selected one.
 */
async function open(
  { quantity = 6, frequency = 1 } = {},
  responses: Record<string, ResponseOrHandler> = {},
) {
  const shop = await localShop(responses);
  const requestedSplits: unknown[] = [];
  const originalResponse = responses[caseRequest] ?? shop.ownResponse;
  shop.responses[caseRequest] = (request) => {
    const { caseSplit } = JSON.parse(String(request.body));
    const split = Object.entries(caseSplit ?? {}).filter(([, count]) => count !== 0);
    requestedSplits.push(caseSplit && Object.fromEntries(split));
    return typeof originalResponse === 'function' ? originalResponse(request) : originalResponse;
  };
  const choice = { frequency, pricePoint, quantity };
  const page = pageRoute('test', async () => () => <WineCellaroFirstCasePage {...choice} />);
  jest.useFakeTimers();
  await render(<AppNavigation first={page} />);
  await settle(2500);
  return { ...shop, requestedSplits };
}

const button = (name: string | RegExp) => screen.getAllByRole('button', { name }).at(-1)!;
const tap = async (name: string | RegExp) => {
  await fireEvent.press(button(name));
  await settle();
};
const openSplit = () => tap('Want more control? Choose your case split');
const message = () => screen.getByText(/^You've/).props.children;

/** Taps the buttons one by one: "+Rosé" adds a bottle, "-Rosé" removes one. */
async function changeSplit(...taps: string[]) {
  for (const each of taps) {
    const step = each.startsWith('+') ? 'more' : 'fewer';
    await fireEvent.press(button(new RegExp(`^One ${step} ${each.slice(1)},`)));
  }
}
const repeat = (count: number, each: string) => Array.from({ length: count }, () => each);

test.each([
  ['no bottles', [], "You've got 6 bottles left to assign.", undefined],
  ['too few bottles', repeat(5, '+Rosé'), "You've got 1 bottle left to assign.", undefined],
  ['too many bottles', repeat(7, '+Rosé'), "You've got 1 too many bottles.", undefined],
  [
    'a tap on "fewer" at zero',
    ['-Rosé', ...repeat(6, '+Big Red')],
    'all 6 bottles!',
    { BIG_RED: 6 },
  ],
  [
    'all bottles after a correction',
    [...repeat(4, '+Rosé'), ...repeat(3, '+Big Red'), '-Rosé'],
    'all 6 bottles!',
    { ROSE: 3, BIG_RED: 3 },
  ],
])(
  'shows whether the selected mix of wines fills the case, and requests only full cases: %s',
  async (_, taps, expected, sent) => {
    const { requestedSplits } = await open();
    await openSplit();
    await changeSplit(...taps);
    expect(message()).toContain(expected);
    await tap('Build my case');
    expect(requestedSplits).toEqual(sent ? [undefined, sent] : [undefined]);
  },
);

test('discards changes to the mix of wines when the customer dismisses the sheet', async () => {
  const emitEvent = jest.spyOn(WineCellaroBloc.prototype, 'emitEvent');
  const { requestedSplits } = await open();
  await openSplit();
  await changeSplit(...repeat(6, '+Rosé'));
  await tap('Build my case');
  await openSplit();
  await changeSplit(...repeat(5, '-Rosé'));
  await tap('Dismiss');

  // Simulate "Retry" in an error dialog, which emits the last event again.
  const bloc = emitEvent.mock.contexts[0] as WineCellaroBloc;
  bloc.emitEvent(emitEvent.mock.lastCall![0]);
  await settle();
  expect(requestedSplits).toEqual([undefined, { ROSE: 6 }, { ROSE: 6 }]);
  await openSplit();
  expect(message()).toBe("You've assigned all 6 bottles!");
});

test('offers to join without a case, or to retry, if the case fails to load', async () => {
  const { responses, ownResponse } = await open({}, { [caseRequest]: noResponse });
  expect(button('Join without a case')).toBeOnTheScreen();
  responses[caseRequest] = ownResponse;
  await tap('Something went wrong, tap to refresh.');
  expect(screen.getAllByRole('button', { name: 'Join with this case' })).toHaveLength(2);
});

test('orders the selected case, even after a link has opened the page for another case', async () => {
  const { shop, requestedSplits } = await open();
  await openSplit();
  await changeSplit(...repeat(6, '+Rosé'));
  await tap('Build my case');
  await tap('Join with this case');
  const another = { frequency: 1, pricePoint, quantity: 12 };
  await act(() => void rootNavigator.push(signupRoutes.wineCellaroFirstCase, another));
  await settle(2500);
  await act(() => void rootNavigator.pop());
  await settle();

  expect(screen.queryByRole('button', { name: 'Confirm and sign up' })).toBeNull();
  await tap('Join with this case');
  await tap('Confirm and sign up');
  expect(requestedSplits).toEqual([undefined, { ROSE: 6 }, undefined, { ROSE: 6 }]);
  const [order] = shop.shop.customerByEmail(demoCustomer.email)!.orders;
  expect(order?.lines.reduce((sum, { quantity }) => sum + quantity, 0)).toBe(6);
});

test('lists the free bottle of a case first, with its value', async () => {
  await open({ quantity: 12, frequency: 3 });
  expect(screen.getByText("EMMA'S NEXT CASE")).toBeOnTheScreen();
  expect(screen.getByText("No thanks, I'll wait 3 months")).toBeOnTheScreen();
  const notes = screen.getAllByText(/^(Worth £|Quantity )/).map((text) => text.props.children);
  expect(notes.map((note) => typeof note)).toEqual([
    'string',
    ...notes.slice(1).map(() => 'object'),
  ]);
});

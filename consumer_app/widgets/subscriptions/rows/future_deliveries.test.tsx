import { act, render, screen, userEvent } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AuthenticationEventRequestReauth } from '../../../blocs/events/bloc_auth_event';
import { CustomerSubscription } from '../../../model/subscription/customer_subscription';
import { cancelEvents } from '../../../shared/event_origin';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { pageRoute } from '../../../shared/navigation/page_route';
import { endLifetime } from '../../../shared/singletons';
import { noResponse } from '../../../testing/back_end';
import type { ResponseOrHandler } from '../../../testing/back_end';
import { localShop } from '../../../testing/local_shop';
import { settle } from '../../../testing/settle';
import { tapAt } from '../../../testing/tap_at';
import { textOnScreen } from '../../../testing/text_on_screen';
import { AppNavigation } from '../../navigation/app_navigation';
import { FutureDeliveries } from './future_deliveries';
import { subscriptionSummary } from './subscription_summary';

afterEach(() => endLifetime('customer'));

async function open(name: string, responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses, { emailAddress: `${name}@example.com` });
  await render(
    <SafeAreaProvider>
      <AppNavigation first={pageRoute('deliveries', async () => FutureDeliveries)} />
    </SafeAreaProvider>,
  );
  await settle();
  return shop;
}

const press = async (name: string | RegExp) => {
  await userEvent.press(screen.getByText(name));
  await settle();
};

const optionPattern =
  /^(Choose your own split|Save changes|Next case: due|View |Skip |Postpone |Cancel$)/;
const visibleOptions = () => textOnScreen().filter((text) => optionPattern.test(text));

const [split, save, skip] = ['Choose your own split', 'Save changes', 'Skip case'];
const due = expect.stringMatching(/^Next case: due c\. /);

test.each([
  [
    'a case whose wines are known',
    'hamish.rennie',
    'Wine Cellaro',
    [split, save, due, 'View case', skip, 'Postpone case', 'Cancel'],
  ],
  ['a reservation', 'hamish.rennie', /Malbec/, [save, due, 'View product', skip, 'Cancel']],
  ["a case that can't be changed any more", 'margaret.pell', 'Vellara', [save, due, 'Cancel']],
])('shows the options for %s', async (_, customer, row, expected) => {
  await open(customer);
  await press(row);
  expect(visibleOptions()).toEqual(expected);
});

test("explains that the next case can't go to another address any more, and offers to change later cases", async () => {
  await open('margaret.pell');
  await press('Vellara');
  await press('Update delivery and payment details');
  expect(screen.getByText('Your case is locked-in')).toBeOnTheScreen();
  await press('Future cases');
  expect(screen.getByText('Delivery and payment details')).toBeOnTheScreen();
});

test('ignores the second tap of a double tap on "Skip case" for a wine plan', async () => {
  await open('emma.harding');
  await press(/custom Wine Cellaro case$/);
  tapAt(200, 600);
  await userEvent.press(screen.getByText('Skip case'));
  await settle(100);
  expect(tapAt(200, 600)).toBe(true);
  await settle(2_500);
});

test('opens no login page if the customer cancels the password prompt for skipping a case, and then closes the sheet', async () => {
  const { control, reports } = await open('hamish.rennie');
  await press('Wine Cellaro');
  await press('Skip case');
  await control('expire');
  await press(/^Yes/);
  await settle(3_000);
  await act(() => rootNavigator.pop());
  await settle(5_000);
  // Two requests are refused at the same time, and share one password prompt.
  const request = expect.any(AuthenticationEventRequestReauth);
  expect(reports).toEqual([request, request]);
});

test.each([
  ['keeps it', /^No thanks/, []],
  ['closes the confirmation that it was skipped', /^Yes/, ['Great thanks']],
])('does not reload the next case if the customer %s', async (_, answer, laterTaps) => {
  const { calls } = await open('hamish.rennie');
  await press('Wine Cellaro');
  await press('Skip case');
  const taps = [answer, ...laterTaps];
  for (const tap of taps.slice(0, -1)) await press(tap);
  calls.length = 0;
  await press(taps.at(-1)!);
  expect(calls).toEqual([]);
});

test('opens no second password prompt if the customer cancels one while a case of the wine plan is being skipped', async () => {
  const { responses, control, reports } = await open('emma.harding');
  // The response lacks the new next case, so the app reloads the subscriptions.
  responses['POST v1/customer/wineplan/case/skip'] = async () => {
    await control('expire');
    cancelEvents();
    return { data: {} };
  };
  await press(/custom Wine Cellaro case$/);
  await press('Skip case');
  await settle(5_000);
  expect(reports).toEqual([]);
});

test('labels the list of dates when postponing a case, and moves the screen reader to the list of reasons when cancelling', async () => {
  await open('hamish.rennie');
  await press('Wine Cellaro');
  await press('Postpone case');
  expect(screen.getByRole('combobox', { name: /^Date, / })).toBeOnTheScreen();
  await act(() => rootNavigator.pop());
  await settle();
  await press('Cancel');
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockClear();
  await press('Cancel subscription');
  expect(focus).toHaveBeenCalledTimes(1);
});

test('reloads the next case after a tap on the error, and keeps the loaded case if a later load fails', async () => {
  const nextCase = 'GET v2/account/subscriptions/883001/wines';
  const { responses } = await open('priya.nair', { [nextCase]: noResponse });
  await press('Wine Cellaro');
  delete responses[nextCase];
  await press(/tap to refresh/);
  expect(visibleOptions()).toContain(save);
  responses[nextCase] = noResponse;
  await press('Wine Cellaro');
  await press('Wine Cellaro');
  expect(visibleOptions()).toContain(save);
});

test('shows an error for a subscription without an id, and reloads all subscriptions after a tap on the error', async () => {
  const list = 'GET account/subscriptions';
  const subscription = {
    statusCode: 'Active',
    subscriptionId: 3,
    subscriptionName: 'Wine Cellaro',
  };
  const { responses } = await open('priya.nair', {
    [list]: { data: { customerSubscriptionList: [subscription] } },
  });
  await press('Wine Cellaro');
  delete responses[list];
  await press(/tap to refresh/);
  await press('Wine Cellaro');
  expect(visibleOptions()).toContain(save);
});

test('hides the list of future deliveries from a customer without subscriptions', async () => {
  await open('daniel.okafor');
  expect(textOnScreen()).toEqual([]);
});

const pricePoints = [{ id: 1, description: '£7 to £10' }, { id: 2 }];

test.each([
  [{ quantity: 12 }, '12 bottles'],
  [{ quantity: 12, frequency: 1, pricePointId: 1 }, '12 bottles | Monthly | £7-£10 per bottle'],
  [{ quantity: 6, frequency: -99, pricePointId: 2 }, '6 bottles'],
  [{ quantity: 6, frequency: 12, subscriptionName: 'Stelvo' }, '6 bottles | Every vintage'],
])('summarises the subscription %j as "%s"', (values, summary) => {
  const subscription = CustomerSubscription.fromJson({ pricePoints, ...values });
  expect(subscriptionSummary(subscription)).toBe(summary);
});

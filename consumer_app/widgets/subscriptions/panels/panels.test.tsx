import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AuthenticationEventRequestReauth } from '../../../blocs/events/bloc_auth_event';
import { subscriptionRoutes } from '../../../routes/subscription_routes';
import { rootNavigator } from '../../../shared/navigation/page_navigator';
import { pageRoute } from '../../../shared/navigation/page_route';
import { endLifetime } from '../../../shared/singletons';
import { localShop } from '../../../testing/local_shop';
import { settle } from '../../../testing/settle';
import { snackBarQueue } from '../../ui_library/messages/snack_bar_queue';
import { AppNavigation } from '../../navigation/app_navigation';

afterEach(() => {
  for (let shown; (shown = snackBarQueue.current());) snackBarQueue.remove(shown.id);
  endLifetime('customer');
  endLifetime('app');
});

const home = pageRoute('home', async () => () => <Text>Home</Text>);

async function open(subscriptionCode: string) {
  const shop = await localShop();
  await render(
    <SafeAreaProvider>
      <AppNavigation first={home} />
    </SafeAreaProvider>,
  );
  await settle();
  await act(() => void rootNavigator.push(subscriptionRoutes.subscription, { subscriptionCode }));
  await settle(3000);
  return shop;
}

const press = async (name: string, role: 'button' | 'link' = 'button') => {
  await userEvent.press(screen.getAllByRole(role, { name }).at(-1)!);
  await settle();
};

test('lets the customer skip a case, undo that, and skip the case again', async () => {
  await open('WINE_CELLARO');
  await press('Not the right time?');
  await press('Skip case');
  expect(screen.getByText('Your upcoming subscription case has been skipped.')).toBeOnTheScreen();
  await press('Great, thanks');
  expect(screen.getByText("You've skipped it")).toBeOnTheScreen();

  await press('Unskip');
  expect(screen.getByText('We have undone your skip.')).toBeOnTheScreen();
  await press('Changed your mind?');
  await press('Skip case');
  expect(screen.getByText('Your upcoming subscription case has been skipped.')).toBeOnTheScreen();
});

test.each([
  ['that succeeds', undefined],
  ['whose response is lost', 'lost'],
])(
  "asks for the reason, and then closes the subscription's page, after a cancellation %s",
  async (_, fault) => {
    const { control } = await open('VELLARA');
    const path = 'account/cancel-customer-subscription';
    if (fault) await control('fault', { method: 'POST', path, fault });
    await press('Cancel subscription', 'link');
    await press('Change settings');
    expect(screen.getByText('Subscription details')).toBeOnTheScreen();
    await press('Cancel subscription', 'link');
    await press('Cancel subscription');
    expect(screen.getByText('Your Vellara subscription has been cancelled.')).toBeOnTheScreen();
    await press('Submit feedback');
    expect(screen.queryByText('Subscription details')).toBeNull();
    expect(screen.getByText('Home')).toBeOnTheScreen();
  },
);

test('shows why a cancellation was refused, even if the customer has closed the sheet', async () => {
  const { control, holdResponses } = await open('VELLARA');
  const path = 'account/cancel-customer-subscription';
  const message = 'Your case is being packed.';
  await control('fault', { method: 'POST', path, fault: 'code', value: 400, message });
  await press('Cancel subscription', 'link');
  await press('Cancel subscription');
  expect(screen.getByText(message)).toBeOnTheScreen();
  await press('Change settings');
  expect(screen.getByText('Subscription details')).toBeOnTheScreen();

  // This time, the customer closes the sheet before the refusal arrives, so a snack bar shows the reason.
  const reason = 'Your case has just left.';
  await control('fault', { method: 'POST', path, fault: 'code', value: 400, message: reason });
  const release = holdResponses(`POST ${path}`);
  await press('Cancel subscription', 'link');
  await press('Cancel subscription');
  await press('Change settings');
  await act(() => void release(0));
  await settle();
  expect(snackBarQueue.current()?.message).toBe(reason);
});

test('confirms a cancellation in a snack bar if the customer closed the sheet while the cancellation was in flight', async () => {
  const { holdResponses } = await open('VELLARA');
  const release = holdResponses('POST account/cancel-customer-subscription');
  await press('Cancel subscription', 'link');
  await press('Cancel subscription');
  await press('Change settings');
  expect(screen.getByText('Subscription details')).toBeOnTheScreen();
  await act(() => void release(0));
  await settle();
  expect(snackBarQueue.current()?.message).toBe('Your Vellara subscription has been cancelled.');
  expect(screen.queryByText('Subscription details')).toBeNull();
});

test.each([
  ['skipping a case', 'button', ['Not the right time?', 'Skip case'], 2],
  ['a new address', 'link', ['Edit address', 'Add delivery address'], 1],
] as const)(
  'opens no login page if the customer cancels the password prompt for %s, and then closes the panel',
  async (_, role, taps, refusedRequests) => {
    const { control, reports } = await open('WINE_CELLARO');
    for (const name of taps.slice(0, -1)) await press(name, role);
    await control('expire');
    await press(taps.at(-1)!, role);
    await settle(3000);
    await act(() => rootNavigator.popToFirst());
    await settle(3000);
    // Requests that are refused at the same time share one password prompt.
    const request = expect.any(AuthenticationEventRequestReauth);
    expect(reports).toEqual(Array(refusedRequests).fill(request));
  },
);

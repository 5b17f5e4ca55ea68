import { act, render, screen, userEvent } from '@testing-library/react-native';
import { coreRoutes } from '../routes/core_routes';
import { NotificationService } from '../services/notification_service';
import { endLifetime } from '../shared/singletons';
import { localShop } from '../testing/local_shop';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

const wall = 'GET newwall/customer/emma-harding';
const subscriptions = 'GET account/subscriptions';
const history = 'GET v1/customer/orders/last';
const balance = 'GET customer/account/balance';

// Include hidden elements: native animations don't run in tests, so the content of the tabs can count as hidden.
const hidden = { includeHiddenElements: true };

const select = async (name: string) => {
  await userEvent.press(screen.getByRole('tab', { name, ...hidden }));
  await settle();
};
const openLink = async (link: string) => {
  await act(() => void NotificationService.instance().handleAppLink(link));
  await settle(1_000);
};

async function start() {
  const { calls } = await localShop();
  await render(<AppNavigation first={coreRoutes.shell} />);
  await settle(5_000);
  /** Returns which of `balance`, `wall`, `history` and `subscriptions` were requested since the last call. */
  const takeRequests = () => {
    const requests = calls.splice(0).map((call) => call.split('?')[0]!);
    return [balance, wall, history, subscriptions].filter((call) => requests.includes(call));
  };
  return { takeRequests };
}

afterEach(() => {
  endLifetime('customer');
  endLifetime('app');
});

test('loads each tab of the profile when it is first opened, and keeps it mounted', async () => {
  const { takeRequests } = await start();
  expect(takeRequests()).not.toContain(wall);
  await select('Emma');
  expect(takeRequests()).toEqual([balance, wall]);
  expect(screen.getByText('My balance: £42.50')).toBeOnTheScreen();

  await select('Subscriptions');
  expect(takeRequests()).toEqual([subscriptions]);
  await select('My wines');
  expect(takeRequests()).toEqual([history]);
  await select('Home');
  await select('Emma');
  await select('Community');
  expect(takeRequests()).toEqual([balance]);
});

test('opens the profile tab that a link names, without loading the other tabs', async () => {
  const { takeRequests } = await start();
  takeRequests();
  await openLink('tavirwines://account?tab=my_wines');
  expect(screen.getByText('Order history')).toBeOnTheScreen();
  expect(takeRequests()).toEqual([balance, history]);

  await openLink('tavirwines://account?tab=my_subscriptions');
  expect(screen.getByRole('header', { name: 'My subscriptions', ...hidden })).toBeOnTheScreen();
  await select('Community');
  await openLink('tavirwines://account?tab=my_subscriptions');
  expect(
    screen.getByRole('tab', { name: 'Subscriptions', selected: true, ...hidden }),
  ).toBeOnTheScreen();
});

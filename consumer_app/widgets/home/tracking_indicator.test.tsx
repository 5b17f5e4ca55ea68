import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { RecentOrdersService } from '../../services/recent_orders_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { scriptedBackEnd } from '../../testing/back_end';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';
import { TrackingIndicator } from './tracking_indicator';

const van = 'https://van.example/';
const underway = { id: 7, status: 'is out for delivery.', trackingUrls: [`${van}1`] };

async function showBanner(order: object | undefined) {
  const backEnd = scriptedBackEnd({
    'GET v1/customer/orders/last': order ? { data: { order } } : { status: 404 },
  });
  const Page = () => <TrackingIndicator eventPath="home_page" />;
  await render(
    <SafeAreaProvider>
      <AppNavigation first={pageRoute('home', async () => Page)} />
    </SafeAreaProvider>,
  );
  await settle();
  return backEnd;
}

const banner = () => screen.queryByRole('button', { name: /^Order #7 is on its way/ });

test.each([
  ['there is no order', undefined],
  ["the order isn't out for delivery", { ...underway, status: 'out' }],
  ['the order has no tracking link', { ...underway, trackingUrls: [] }],
])('shows no banner for tracking an order if %s', async (_, order) => {
  await showBanner(order);
  expect(banner()).toBeNull();
});

test('opens the tracking page directly if there is only one parcel', async () => {
  await showBanner(underway);
  await userEvent.press(banner()!);
  await settle();
  expect(screen.getByText('Track your order')).toBeOnTheScreen();
});

test('lets the customer choose which parcel to track if an order has several', async () => {
  const { tracked } = await showBanner({ ...underway, trackingUrls: [`${van}1`, `${van}2`] });
  await userEvent.press(banner()!);
  await settle();
  expect(screen.getByText('Your order #7 is split over multiple deliveries')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('button', { name: 'Track, Delivery 1' }));
  await settle();
  expect(screen.getByText('Track your order')).toBeOnTheScreen();
  expect(tracked).toContainEqual(expect.objectContaining({ eventName: 'track_multipart_order' }));
});

test('reloads the latest order when the customer returns to the home tab after placing another one', async () => {
  const { answers } = await showBanner(underway);
  expect(banner()).toBeOnTheScreen();
  await act(
    () =>
      void rootNavigator.push(
        pageRoute('checkout', async () => () => null),
        {},
      ),
  );
  await settle();
  answers['GET v1/customer/orders/last'] = { data: { order: { id: 8, status: 'received' } } };
  RecentOrdersService.placedOrders++;
  await act(() => void rootNavigator.pop());
  await settle();
  expect(banner()).toBeNull();
});

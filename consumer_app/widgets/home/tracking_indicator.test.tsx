import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { RecentOrdersService } from '../../services/recent_orders_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { pageRoute } from '../../shared/navigation/page_route';
import { scriptedBackEnd } from '../../testing/back_end';
import { settle } from '../../testing/settle';
import { AppNavigation } from '../navigation/app_navigation';
import { TrackingIndicator } from './tracking_indicator';

const trackingUrl = 'https://van.example/';
const orderInDelivery = {
  id: 7,
  status: 'is out for delivery.',
  trackingUrls: [`${trackingUrl}1`],
};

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
  ["the order isn't out for delivery", { ...orderInDelivery, status: 'out' }],
  ['the order has no tracking link', { ...orderInDelivery, trackingUrls: [] }],
])('shows no banner for tracking an order if %s', async (_, order) => {
  await showBanner(order);
  expect(banner()).toBeNull();
});

test('opens the tracking page directly if there is only one parcel', async () => {
  await showBanner(orderInDelivery);
  await userEvent.press(banner()!);
  await settle();
  expect(screen.getByText('Track your order')).toBeOnTheScreen();
});

test('lets the customer choose which parcel to track if an order has several', async () => {
  const { tracked } = await showBanner({
    ...orderInDelivery,
    trackingUrls: [`${trackingUrl}1`, `${trackingUrl}2`],
  });
  await userEvent.press(banner()!);
  await settle();
  expect(screen.getByText('Your order #7 is split over multiple deliveries')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('button', { name: 'Track, Delivery 1' }));
  await settle();
  expect(screen.getByText('Track your order')).toBeOnTheScreen();
  expect(tracked).toContainEqual(expect.objectContaining({ eventName: 'track_multipart_order' }));
});

test('opens one list of parcels on a double tap', async () => {
  await showBanner({ ...orderInDelivery, trackingUrls: [`${trackingUrl}1`, `${trackingUrl}2`] });
  const button = banner()!;
  await act(() => {
    for (let tap = 0; tap < 2; tap++) button.props.onClick({ persist() {}, nativeEvent: {} });
  });
  await settle();
  const lists = screen.getAllByText(/is split over multiple/, { includeHiddenElements: true });
  expect(lists).toHaveLength(1);
});

test('reloads the latest order when the customer places an order and returns to the home tab', async () => {
  const { responses } = await showBanner(orderInDelivery);
  expect(banner()).toBeOnTheScreen();
  await act(
    () =>
      void rootNavigator.push(
        pageRoute('checkout', async () => () => null),
        {},
      ),
  );
  await settle();
  responses['GET v1/customer/orders/last'] = { data: { order: { id: 8, status: 'received' } } };
  RecentOrdersService.placedOrders++;
  await act(() => void rootNavigator.pop());
  await settle();
  expect(banner()).toBeNull();
});

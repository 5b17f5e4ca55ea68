import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { RecentOrdersService } from '../../services/recent_orders_service';
import { pageRoute } from '../../shared/navigation/page_route';
import { rootNavigator } from '../../shared/navigation/page_navigator';
import { scriptedBackEnd } from '../../testing/back_end';
import { settle } from '../../testing/settle';
import { somePage } from '../../testing/some_page';
import { AppNavigation } from '../navigation/app_navigation';
import { LatestOrder } from './latest_order';

const last = 'GET v1/customer/orders/last';
const orderOf = (productName: string) => ({
  data: { order: { id: 7, orderLines: [{ productName, quantity: 2, unitPrice: 9.5 }] } },
});

test('reloads the latest order when the customer returns to the page, but only if they have placed a new one', async () => {
  const { responses, calls } = scriptedBackEnd({ [last]: orderOf('Garnacha') });
  await render(
    <SafeAreaProvider>
      <AppNavigation first={pageRoute('profile', async () => LatestOrder)} />
    </SafeAreaProvider>,
  );
  await settle();
  expect(screen.getByText('Garnacha')).toBeOnTheScreen();
  expect(screen.getByText('Quantity 2')).toBeOnTheScreen();
  expect(screen.getByText('£9.50')).toBeOnTheScreen();

  const leaveAndComeBack = async (whileAway = () => {}) => {
    await act(() => void rootNavigator.push(somePage, {}));
    await settle();
    whileAway();
    await act(() => void rootNavigator.pop());
    await settle();
  };
  await leaveAndComeBack();
  expect(calls).toHaveLength(1);
  responses[last] = orderOf('Pinotage');
  await leaveAndComeBack(() => RecentOrdersService.placedOrders++);
  expect(screen.getByText('Pinotage')).toBeOnTheScreen();
  expect(screen.queryByText('Garnacha')).toBeNull();
});

import { render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { orderRoutes } from '../routes/order_routes';
import { endLifetime } from '../shared/singletons';
import type { ResponseOrHandler } from '../testing/back_end';
import { localShop } from '../testing/local_shop';
import { press } from '../testing/press';
import { settle } from '../testing/settle';
import { AppNavigation } from '../widgets/navigation/app_navigation';

afterEach(() => endLifetime('app'));

async function openHistory(responses: Record<string, ResponseOrHandler> = {}) {
  const shop = await localShop(responses);
  await render(
    <SafeAreaProvider>
      <AppNavigation first={orderRoutes.orderHistory} />
    </SafeAreaProvider>,
  );
  await settle();
  return shop;
}

const shows = (text: string | RegExp) => expect(screen.getByText(text)).toBeOnTheScreen();

test('shows the details of an order, and a button to track each of its parcels', async () => {
  await openHistory();
  await press(/^Order #1042177/);
  shows(/^To: .*14 Larkfield Buildings/);
  shows(/contents of pre-mixed cases/);
  shows('Quantity: 2');
  shows('Total paid:');
  await userEvent.press(screen.getByRole('link', { name: /out for delivery/ }));
  await settle();
  expect(screen.getAllByRole('button', { name: /^Track, Delivery/ })).toHaveLength(3);
});

test('leaves out missing prices and addresses, but shows a missing delivery cost as £0.00', async () => {
  const line = { productUrlString: 'rioja', quantity: 6, product: { name: 'Rioja' } };
  const order = { id: 5, costOfWine: 60, promotionDiscount: 5, orderLines: [line] };
  const { responses } = await openHistory({
    'GET customer/orders/recent': { data: { orders: [order] } },
    'GET v1/customer/orders/5': { data: { order } },
  });
  const pricesOf = async () => {
    await press(/^Order #5/);
    expect(screen.queryByText(/^To:/)).toBeNull();
    const prices = screen.getAllByText(/£/).map((text) => text.props.children);
    await press('Back');
    return prices;
  };
  // The response contains no delivery cost, which is shown as £0.00. Other missing prices are hidden.
  expect(await pricesOf()).toEqual(['£60.00', '-£5.00', '£55.00', '£0.00']);
  responses['GET v1/customer/orders/5'] = { data: { order: { id: 5 } } };
  expect(await pricesOf()).toEqual(['£0.00']);
});

test('lists orders, bids and pre-orders, even if some of their values are missing', async () => {
  const { responses } = await openHistory({
    'GET customer/orders/recent': { data: { orders: [{ id: 5, totalPrice: 20 }] } },
    'GET customer/marketplacebids': {
      data: { marketplaceBids: [{ id: 7, productDescription: 'n/a' }] },
    },
    'GET customer/preorders': {
      data: { preOrders: [{ id: 9, productName: 'Port', quantity: 6 }] },
    },
  });
  expect(screen.getByRole('button', { name: /^Order #5/ })).toHaveTextContent('Order #5£20.00');
  await press('Showing: Orders');
  await press('Marketplace orders', 'radio');
  shows('Marketplace order #7');
  await press('Showing: Marketplace orders');
  await press('Pre-orders', 'radio');
  shows('Latest Delivery Date:');
  responses['GET customer/marketplacebids'] = { data: { marketplaceBids: [] } };
  await press('Showing: Pre-orders');
  await press('Marketplace orders', 'radio');
  shows('No results');
});

test('adds a new bid to the order history when the customer returns from the deal', async () => {
  const { shop } = await openHistory();
  await press('Showing: Orders');
  await press('Marketplace orders', 'radio');
  await press(/cellar clearance #51207/);
  await settle(1000);
  await press('Bid received! Place another?');
  await press('Confirm bid');
  await press('Back');
  const { id } = shop.shop.customers[0]!.bids[0]!;
  expect(id).toBeGreaterThan(51207);
  expect(screen.getByRole('button', { name: new RegExp(`#${id}`) })).toBeOnTheScreen();
});

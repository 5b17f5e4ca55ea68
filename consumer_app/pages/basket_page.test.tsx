import { act, render, screen, userEvent } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { basketRoutes } from '../routes/basket_routes';
import { AppNavigation } from '../widgets/navigation/app_navigation';
import { rootNavigator } from '../shared/navigation/page_navigator';
import { endLifetime } from '../shared/singletons';
import { emptyShop, scriptedBackEnd } from '../testing/back_end';
import type { ResponseOrHandler } from '../testing/back_end';
import { settle } from '../testing/settle';
import { tapAt } from '../testing/tap_at';
import { SnackBarHost } from '../widgets/ui_library/messages/snack_bar_host';

const rioja = { id: 1, productId: 101, name: 'Rioja', quantity: 2, salePrice: 9.5, stock: 50 };
const gift = { ...rioja, id: 2, name: 'Free Cava', quantity: 1, freeBottleId: 7 };

/** Opens the basket twice: in its tab, and as a page on top. */
async function showTwice(
  cart: { cartItems: object[] } & Record<string, unknown>,
  responses: Record<string, ResponseOrHandler> = {},
) {
  const backEnd = scriptedBackEnd({
    ...emptyShop,
    'GET cart/details': () => ({ data: { cart } }),
    'GET content/assortments': { status: 404 },
    'GET content/assortment': { status: 404 },
    'GET cart/checkoutdetails': { status: 404 },
    'DELETE cart/remove': ({ url }) => {
      const id = Number(new URL(url).searchParams.get('cartItemId'));
      cart.cartItems = cart.cartItems.filter((item) => (item as { id: number }).id !== id);
      return {};
    },
    'POST cart/add': {},
    ...responses,
  });
  await render(
    <SafeAreaProvider>
      <AppNavigation first={basketRoutes.basket} />
      <SnackBarHost />
    </SafeAreaProvider>,
  );
  await settle();
  await act(() => void rootNavigator.push(basketRoutes.basket, { showAppBar: true }));
  await settle();
  return backEnd;
}

afterEach(() => endLifetime('customer'));

test('shows one offer to undo a removal, even if two basket pages are open, and none for a free bottle', async () => {
  const { calls } = await showTwice({ cartItems: [rioja, gift] });
  await userEvent.press(screen.getByRole('button', { name: 'Remove Rioja' }));
  await settle();
  expect(screen.getAllByText('Rioja has been removed from your basket')).toHaveLength(1);
  await userEvent.press(screen.getByText('UNDO'));
  await settle();
  expect(screen.queryByText(/has been removed/)).toBeNull();
  expect(calls.filter((call) => call.startsWith('POST'))).toEqual([
    'POST cart/add?productId=101&quantity=2',
  ]);

  await userEvent.press(screen.getByRole('button', { name: 'Remove Free Cava' }));
  await settle();
  expect(screen.queryByText(/has been removed/)).toBeNull();
});

test.each([
  [
    'removes one basket line on a double tap, but not the line that moves up into its place',
    'Remove Rioja',
  ],
  [
    'replaces one sold-out wine on a double tap, but not the wine that moves up into its place',
    'Add Merlot',
  ],
])('%s', async (_, name) => {
  const soldOut = { expirationReason: 'Sold out', productId: 102, name: 'Malbec', quantity: 1 };
  const alternate = { alternateProductId: 103, alternateProductName: 'Merlot' };
  const expiredCartItems = [
    { ...soldOut, ...alternate, id: 3 },
    { ...soldOut, id: 4 },
  ];
  const acknowledge = () => {
    expiredCartItems.shift();
    return {};
  };
  await showTwice(
    { cartItems: [rioja, gift], expiredCartItems },
    { 'POST customer/acknowledge-expired-item': acknowledge },
  );
  tapAt(350, 300);
  await userEvent.press(screen.getAllByRole('button', { name })[0]!);
  await settle(100);
  expect([tapAt(350, 300), tapAt(350, 400)]).toEqual([true, false]);
  // Wait until the snack bar has disappeared.
  await settle(5_000);
});

test('shows a single message about the remaining stock, even if two basket pages are open', async () => {
  const last = { ...rioja, stock: 2 };
  const { responses } = await showTwice({ cartItems: [last] });
  responses['POST cart/add'] = { status: 299 };
  const [plus] = screen.getAllByRole('button', { name: 'Increase quantity' });
  await userEvent.press(plus!);
  await userEvent.press(plus!);
  await settle();
  expect(screen.getAllByText('Sorry, we only have 2 left!')).toHaveLength(1);
  await settle(5_000);
  expect(screen.queryByText(/Sorry/)).toBeNull();
});

test('lets the customer remove a free bottle, but not add another one, which would cost money', async () => {
  await showTwice({ cartItems: [gift] });
  expect(screen.getByText('Free')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Increase quantity' })).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Decrease quantity' }));
  await settle();
  expect(screen.getByText(/Your basket is empty/)).toBeOnTheScreen();
});

test('keeps the loaded basket after a malformed response, or shows an error if none was loaded', async () => {
  const cart: { cartItems?: object[] } = {};
  const { calls } = await showTwice(cart as { cartItems: object[] });
  cart.cartItems = [rioja];
  calls.length = 0;
  await userEvent.press(screen.getByText(/tap to refresh/));
  await settle();
  expect(screen.getByText('Rioja')).toBeOnTheScreen();
  expect(calls).toContain('GET cart/details');

  delete cart.cartItems;
  await userEvent.press(screen.getByRole('button', { name: 'Increase quantity' }));
  await settle();
  expect(screen.getByText('Rioja')).toBeOnTheScreen();
});

const voucher = { ...rioja, id: 3, name: 'Voucher', electronic: true };

test.each([
  [
    'says how many bottles are missing from a case',
    { missingBottles: 2 },
    [rioja],
    /You need 2 more bottles/,
  ],
  [
    'offers to buy the products that need no full case',
    { missingBottles: 2 },
    [rioja, voucher],
    /You can buy these/,
  ],
  [
    'opens the checkout if the case is full',
    { missingBottles: 0 },
    [rioja],
    /refresh the checkout page/,
  ],
])('%s after a press on "Proceed to checkout"', async (_, amounts, cartItems, message) => {
  await showTwice({ ...amounts, totalNumberOfBottles: 4, cartItems });
  const isShown = () => screen.queryAllByText(message).length;
  const before = isShown();
  // If the case is full, the page has another "Proceed to checkout" button at the top.
  await userEvent.press(screen.getAllByRole('button', { name: 'Proceed to checkout' }).at(-1)!);
  await settle();
  expect(isShown()).toBe(before + 1);
});

test.each([
  [9.5, ['Total to pay:', '£38.00']],
  [undefined, []],
])(
  'shows a total for vouchers and tickets only if all their prices are known: a voucher costs %s',
  async (salePrice, total) => {
    const tickets = { ...voucher, id: 6, name: 'Tickets' };
    await showTwice({ missingBottles: 2, cartItems: [tickets, { ...voucher, salePrice }] });
    await userEvent.press(screen.getByRole('button', { name: 'Proceed to checkout' }));
    await settle();
    const texts = screen.queryAllByText(/^(Total to pay:|£38.00)$/);
    expect(texts.map((text) => text.props.children)).toEqual(total);
  },
);

test('shows pre-orders below their own heading, and the remaining stock if the basket contains more', async () => {
  const preorder = { ...rioja, id: 4, name: 'Next Vintage', preorder: true };
  const scarce = { ...rioja, id: 5, name: 'Last Barolo', stock: 1 };
  await showTwice({ cartItems: [rioja, preorder, scarce] });
  const names = screen.getAllByText(/^(Pre-orders|Items|Rioja|Next Vintage|Last Barolo)$/);
  expect(names.map((text) => text.props.children)).toEqual([
    'Pre-orders',
    'Next Vintage',
    'Items',
    'Rioja',
    'Last Barolo',
  ]);
  expect(screen.getAllByText('Sorry, we only have 1 left!')).toHaveLength(1);
  expect(screen.getAllByRole('button', { name: 'Increase quantity' })).toHaveLength(2);
});

test.each(['true', 'false'])(
  'shows sold-out wines unless `disableCheckout` is true: %s',
  async (isClosed) => {
    const soldOut = { id: 3, name: 'Gone Gamay', expirationReason: 'Sold out', productId: 103 };
    const rule = {
      contentPath: 'mobile-app-basket-message-rule.html',
      objects: [{ name: 'disableCheckout', labelText: isClosed, objectType: 'S', object: {} }],
    };
    await showTwice(
      { cartItems: [rioja], expiredCartItems: [soldOut] },
      { 'GET content/assortments': { data: { assortments: [rule] } } },
    );
    expect(screen.queryAllByText(/Gone Gamay/)).toHaveLength(isClosed === 'true' ? 0 : 1);
  },
);

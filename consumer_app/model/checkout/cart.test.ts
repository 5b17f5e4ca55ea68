import { scriptedBackEnd } from '../../testing/back_end';
import { Cart } from './cart';
import { CartItem } from './cart_item';
import { ExpiredCartItem } from './expired_cart_item';
import { WineCellaroCart } from './wine_cellaro_cart';

beforeEach(() => void scriptedBackEnd({}));

const prices = {
  totalListPrice: 120,
  totalNoneSorvinPrice: 100,
  totalSorvinPrice: 80,
  sorvinDiscount: 20,
  promotionDiscount: 5,
  usedVoucherBalance: 10,
};

test.each([
  ['a member', Cart, prices, '£25.00', '£65.00'],
  ['a response without discounts', Cart, { totalNoneSorvinPrice: 100 }, '£0.00', '£100.00'],
  ['a response without amounts', Cart, {}, '£0.00', undefined],
  ['a customer who is not a member', Cart, { ...prices, sorvinPrices: false }, '£5.00', '£85.00'],
  ['a first case', WineCellaroCart, prices, '£45.00', '£65.00'],
  [
    'a first case at full price',
    WineCellaroCart,
    { ...prices, sorvinPrices: false },
    '£25.00',
    '£85.00',
  ],
  ['a first case without prices', WineCellaroCart, {}, undefined, undefined],
])('computes the discount and subtotal for %s', (_, CartType, json, discount, subtotal) => {
  const cart = CartType.fromJson(json);
  expect([cart.formattedSorvinDiscount, cart.formattedSubtotal]).toEqual([discount, subtotal]);
});

test("labels the cost and the discount with the back end's texts, or else with the app's own", () => {
  const plain = new Cart({ shippingPrice: 0 });
  const { formattedCostLabel, formattedDiscountLabel, formattedShippingPrice } = plain;
  expect([formattedCostLabel, formattedDiscountLabel, formattedShippingPrice]).toEqual([
    'Market Price:',
    'Sorvin Discount:',
    'Free',
  ]);
  const renamed = new Cart({ overrideCostLabel: 'Shop', overrideDiscountLabel: 'Member saving' });
  expect(renamed.formattedCostLabel).toBe('Shop:');
  expect(renamed.formattedDiscountLabel).toBe('Member saving:');
  expect(renamed.formattedShippingPrice).toBe('£0.00');
});

test.each([
  [undefined, false, false, undefined],
  [[], false, true, 0],
  [[{ preorder: true }], true, true, 1],
  [[{ preorder: true }, null], true, false, 1],
  [[{ preorder: true }, {}], true, false, 1],
])('finds the pre-orders among the basket lines %j', (cartItems, hasSome, hasOnly, count) => {
  const cart = Cart.fromJson({ cartItems });
  expect(cart.hasPreorderItems).toBe(hasSome);
  expect(cart.hasOnlyPreorderItems).toBe(hasOnly);
  expect(cart.filterPreorders?.length).toBe(count);
});

test('omits free bottles from the list of sold-out products', () => {
  const expiredCartItems = [{ id: 1, customerFreeBottleId: 4 }, null, { id: 2 }];
  const cart = Cart.fromJson({ expiredCartItems });
  expect(cart.filteredExpiredCartItems.map(({ id }) => id)).toEqual([2]);
});

test.each([
  [-1, 'Sorry, this is now out of stock!'],
  [0, 'Sorry, this is now out of stock!'],
  [1, 'Sorry, we only have 1 left!'],
])('warns the customer about a basket line if the stock is %s', (stock, message) =>
  expect(new CartItem({ stock }).stockMessage).toBe(message),
);

test.each([
  [' Try this ', 'Try this: '],
  ['Try this:', 'Try this: '],
  [undefined, ''],
])(
  'formats the text %j, which introduces the alternative to a sold-out wine',
  (alternateProductDisplayReason, shown) => {
    const item = new ExpiredCartItem({ alternateProductDisplayReason });
    expect(item.formattedAlternateProductDisplayReason).toBe(shown);
  },
);

import { render, screen } from '@testing-library/react-native';
import { Cart } from '../../model/checkout/cart';
import { WineCellaroCart } from '../../model/checkout/wine_cellaro_cart';
import { scriptedBackEnd } from '../../testing/back_end';
import { PriceBreakdown } from './price_breakdown';

beforeEach(() => void scriptedBackEnd({}));

const prices = { totalListPrice: 120, totalNoneSorvinPrice: 100, totalSorvinPrice: 80 };
const payment = { shippingPrice: 6.99, totalToPay: 50 };
const cartItems = [{ id: 1 }];

test.each([
  ['nothing', Cart, {}, []],
  [
    'a basket without prices',
    Cart,
    { ...payment, cartItems },
    ['Add delivery: £6.99', 'Total to pay: £50.00'],
  ],
  [
    'a basket with everything',
    Cart,
    {
      ...prices,
      ...payment,
      sorvinDiscount: 20,
      usedVoucherBalance: 10,
      usedAccountBalance: 5,
      salesTaxDue: 2,
      cartItems,
    },
    [
      'Market Price: £100.00',
      'Sorvin Discount: -£20.00',
      'Less your voucher: -£10.00',
      'Subtotal: £70.00',
      'Less account balance: -£5.00',
      'Add delivery: £6.99',
      'Sales tax: £2.00',
      'Total to pay: £50.00',
    ],
  ],
  [
    'a first case',
    WineCellaroCart,
    prices,
    ['Market Price: £120.00', 'Sorvin Discount: -£40.00', 'Subtotal: £80.00'],
  ],
])('the price of %s', async (_, CartType, json, rows) => {
  await render(<PriceBreakdown cart={CartType.fromJson(json)} />);
  const texts = screen.queryAllByText(/./).map((text) => text.props.children);
  expect(texts.join(' ')).toBe(rows.join(' '));
});

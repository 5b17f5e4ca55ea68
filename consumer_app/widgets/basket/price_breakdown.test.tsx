import { render, screen } from '@testing-library/react-native';
import { Cart } from '../../model/checkout/cart';
import { WineCellaroCart } from '../../model/checkout/wine_cellaro_cart';
import { scriptedBackEnd } from '../../testing/back_end';
import { PriceBreakdown } from './price_breakdown';

beforeEach(() => void scriptedBackEnd({}));

const prices = {
  totalListPrice: 120,
  totalNoneSorvinPrice: 100,
  totalSorvinPrice: 80,
  promotionDiscount: 0,
  usedVoucherBalance: 0,
};
const payment = { shippingPrice: 6.99, totalToPay: 50 };
const cartItems = [{ id: 1 }];
const everything = {
  ...prices,
  ...payment,
  sorvinDiscount: 20,
  usedVoucherBalance: 10,
  usedAccountBalance: 5,
  salesTaxDue: 2,
  cartItems,
};

async function rowsOf(CartType: typeof Cart, json: object) {
  await render(<PriceBreakdown cart={CartType.fromJson(json)} />);
  const texts = screen.queryAllByText(/./).map((text) => text.props.children);
  return texts.join(' ').match(/\S.*?: \S+/g) ?? [];
}

test.each([
  ['an empty basket', Cart, {}, []],
  [
    'a basket without prices',
    Cart,
    { ...payment, cartItems },
    ['Add delivery: £6.99', 'Total to pay: £50.00'],
  ],
  [
    'a basket with all kinds of prices',
    Cart,
    everything,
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
    'the first case of a subscription',
    WineCellaroCart,
    prices,
    ['Market Price: £120.00', 'Sorvin Discount: -£40.00', 'Subtotal: £80.00'],
  ],
])('lists the prices of %s', async (_, CartType, json, rows) => {
  expect(await rowsOf(CartType, json)).toEqual(rows);
});

test.each<[string, Record<string, string | undefined>]>([
  ['totalListPrice', { 'Market Price': undefined, Subtotal: undefined }],
  ['totalNoneSorvinPrice', { 'Market Price': undefined, Subtotal: undefined }],
  ['sorvinDiscount', { 'Sorvin Discount': undefined, Subtotal: '£90.00' }],
  ['promotionDiscount', {}],
  ['usedVoucherBalance', { 'Less your voucher': undefined, Subtotal: '£80.00' }],
  ['usedAccountBalance', { 'Less account balance': undefined }],
  ['shippingPrice', { 'Add delivery': '£0.00' }],
  ['salesTaxDue', { 'Sales tax': undefined }],
  ['totalToPay', { 'Total to pay': undefined }],
])(
  'hides or recalculates the prices that depend on %s if this value is missing',
  async (key, changed) => {
    const rows = (await rowsOf(Cart, everything)).flatMap((row) => {
      const [label = ''] = row.split(':');
      if (!(label in changed)) return row;
      return changed[label] === undefined ? [] : `${label}: ${changed[label]}`;
    });
    expect(await rowsOf(Cart, { ...everything, [key]: null })).toEqual(rows);
  },
);

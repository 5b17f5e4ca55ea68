import { Product } from '../../model/product/product';
import { scriptedBackEnd } from '../../testing/back_end';
import { priceRows } from './price_rows';

const phone = { width: 390, height: 844 };

test.each([
  [
    { listPrice: 10, salePrice: 8, sorvinPrice: 8, customerPrice: 8 },
    ['Market Price £10.00', 'Now £8.00', 'You Save £2.00'],
  ],
  [
    { listPrice: 10, salePrice: 10, sorvinPrice: 8, customerPrice: 10 },
    ['Market Price £10.00', 'Sorvins £8.00', 'Sorvins Save £2.00'],
  ],
  [{ listPrice: 10, salePrice: 10, sorvinPrice: 10 }, ['Market Price £10.00']],
  [{ sorvinPrice: 8 }, ['Sorvins £8.00']],
  [{}, []],
])('returns the price rows for %j', (prices, expected) => {
  scriptedBackEnd({});
  const rows = priceRows(new Product(prices), phone);
  expect(rows.map(({ label, value }) => label + value)).toEqual(expected);
});

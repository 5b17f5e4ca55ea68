import { render } from '@testing-library/react-native';
import { WineCellaroCart } from '../../model/checkout/wine_cellaro_cart';
import { CaseContent } from '../../model/product/case';
import { scriptedBackEnd } from '../../testing/back_end';
import { textOnScreen } from '../../testing/text_on_screen';
import { OrderBreakdown } from './order_breakdown';

beforeEach(() => void scriptedBackEnd({}));

const prices = { listPrice: 15, customerPrice: 12, sorvinPrice: 9.5 };
const cart = WineCellaroCart.fromJson({ totalToPay: 42, cartItems: [{ id: 1 }] });

const line = (name: string, quantity: number, more: object = {}) =>
  CaseContent.fromJson({ product: { name, ...prices }, quantity, ...more });
const free = line('Cava', 1, { promotionalPrice: 0, sorvinPrices: true });

const header = ['ITEMS', 'PRICE', 'QTY', 'TOTAL'];
const total = ['Order total:', '£42.00'];

test.each([
  [
    'a free bottle first, and the others at member prices',
    [line('Rioja', 2, { sorvinPrices: true }), free, line('Soave', 3, { promotionalPrice: 8 })],
    ['Cava, worth £15.00', 'FREE', ...header]
      .concat('Rioja', '£9.50', 'x2', '£19.00')
      .concat('Soave', '£9.50', 'x3', '£28.50'),
    total,
  ],
  [
    'the prices for non-members',
    [line('Rioja', 2, { sorvinPrices: false })],
    [...header, 'Rioja', '£12.00', 'x2', '£24.00'],
    total,
  ],
  [
    'unknown prices left out',
    [line('Rioja', 2), line('Soave', 1, { sorvinPrices: true, product: { name: 'Soave' } })],
    [...header, 'Rioja', '£9.50', 'x2', '£19.00', 'Soave', 'x1'],
    total,
  ],
  ['nothing to pay', [free], ['Cava, worth £15.00', 'FREE'], []],
])('shows a first case with %s', async (_, items, firstWords, lastWords) => {
  await render(<OrderBreakdown items={items} cart={cart} />);
  const words = textOnScreen();
  expect(words.slice(0, firstWords.length)).toEqual(firstWords);
  expect(words.slice(firstWords.length).slice(-2)).toEqual(lastWords);
});

import { AppRegion } from '../../app_config';
import { Product } from '../../model/product/product';
import { CompetitorProduct } from '../../model/product/product_detail_response';
import { FormatService } from '../../services/format_service';
import { sortCompetitorProducts } from './competitive_products';

const offer = (retailer: string, prices: [price: number, statusCode: string][], statusCode = 'A') =>
  CompetitorProduct.fromJson({
    retailer,
    statusCode,
    competitorPrices: prices.map(([price, status]) => ({ price, statusCode: status })),
  });

const ours = 'Tavir Wines';

beforeAll(() => void FormatService.create(() => AppRegion.uk));

test.each([
  [
    'the highest price first',
    [offer('A', [[12, 'A']]), offer('B', [[15, 'A']])],
    ['B 15', 'A 12', `${ours} 10`],
  ],
  ['our own price before an equal one', [offer('A', [[10, 'A']])], [`${ours} 10`, 'A 10']],
  [
    'the later of two competitors with equal prices first',
    [offer('A', [[20, 'A']]), offer('B', [[20, 'A']])],
    ['B 20', 'A 20', `${ours} 10`],
  ],
  [
    'only the first current price of each competitor',
    [
      offer('A', [
        [9, 'X'],
        [14, 'A'],
        [8, 'A'],
      ]),
    ],
    ['A 14', `${ours} 10`],
  ],
  [
    'no competitor that is inactive or has no current price',
    [offer('A', [[9, 'X']]), offer('B', [[9, 'A']], 'X')],
    [`${ours} 10`],
  ],
])('lists %s in the price comparison with other shops', (_rule, competitors, expected) => {
  const rows = sortCompetitorProducts(new Product({ name: 'Rioja', salePrice: 10 }), competitors);
  expect(rows.map(({ seller, price }) => `${seller} ${price}`)).toEqual(expected);
});

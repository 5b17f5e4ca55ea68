import { productionConfig } from '../../app_config';
import { FormatService } from '../../services/format_service';
import { Case, CaseContent, CaseContentTypeEnum, PreorderProduct } from './case';
import { LikeThis } from './like_this';
import { Maker } from './maker';
import { Product } from './product';
import { ProductType } from './product_type';

beforeAll(() => FormatService.create(() => productionConfig.region));

const { Like, Dislike, Maybe } = LikeThis;

test.each([
  ['maybe', 0.6, Maybe, '?'],
  ['maybe', 0.61, Like, '61%'],
  ['maybe', 0.59, Dislike, '59%'],
  ['like', 0.6, Like, '60%'],
  ['LIKE', 0.2, Dislike, '20%'],
  ['like', undefined, Maybe, '?'],
  [undefined, 0.9, undefined, '90%'],
  [undefined, undefined, undefined, '?'],
  ['like', 0.57, Dislike, '57%'],
  ['like', 0.755, Like, '75.5%'],
  ['like', 1, Like, '100%'],
  ['dislike', 1e-7, Dislike, '0.00001%'],
])(
  `returns whether a wine suits the customer's taste: verdict "%s" and score %s mean %s, shown as "%s"`,
  (likeThis, recommendationScore, verdict, shown) => {
    const product = Product.fromJson({ likeThis, recommendationScore });
    expect([product.likeThisEnum, product.percentageMatch]).toEqual([verdict, shown]);
  },
);

test.each([
  [{ listPrice: 20, sorvinPrice: 15 }, '£15.00', '£5.00', '25%'],
  [{ sorvinPrice: 15 }, '£15.00', '', ''],
  [{ listPrice: 20 }, '', '', ''],
  [{ listPrice: 0, sorvinPrice: 0 }, '£0.00', '£0.00', ''],
])('formats the price and saving of %j', (json, price, saving, percentage) => {
  for (const item of [
    Product.fromJson(json),
    Case.fromJson(json),
    PreorderProduct.fromJson(json),
  ]) {
    expect([item.formattedStelvoPrice, item.formattedSaving, item.savingPercentage]).toEqual([
      price,
      saving,
      percentage,
    ]);
  }
});

test('uses a shorter label for the member price on phones, unless the product has a label of its own', () => {
  const screens = [390, 1024].map((width) => ({ width, height: 800 }));
  const labels = (json: object) =>
    screens.map((size) => Product.fromJson(json).sorvinPriceLabel(size));
  expect(labels({})).toEqual(['Sorvins ', 'Sorvin Price ']);
  expect(labels({ sorvinPriceLabelOverride: 'From' })).toEqual(['From ', 'From ']);
});

test.each([
  ['Non Wine', ProductType.NonWine, 'product', 'producer'],
  ['beer', ProductType.Beer, 'beer', 'brewer'],
  ['OIL', ProductType.Oil, 'oil', 'producer'],
  ['Case', ProductType.Case, 'wine', 'producer'],
  ['cider', ProductType.Wine, 'wine', 'winemaker'],
  [undefined, ProductType.Wine, 'wine', 'winemaker'],
])(
  'returns the words for a product of the type "%s" and for its producer, such as "beer" and "brewer"',
  (productType, type, name, producer) => {
    const product = Product.fromJson({ productType });
    expect([product.productTypeEnum, product.productTypeString, product.producerType]).toEqual([
      type,
      name,
      producer,
    ]);
  },
);

test.each([
  [{ wouldBuyAgain: 1, numberOfRatings: 8 }, 13],
  [{ wouldBuyAgain: 2, numberOfRatings: 3 }, 67],
  // 29 of 200 are 14.5%, rounded up to 15%. But `29 / 200 * 100` is slightly less than 14.5, a floating-point error.
  [{ wouldBuyAgain: 29, numberOfRatings: 200 }, 15],
  [{ wouldBuyAgain: 5, numberOfRatings: 0 }, 0],
  [{ numberOfRatings: 4 }, undefined],
])('computes from %j that %s%% of customers would buy again', (json, percentage) => {
  expect(Product.fromJson(json).buyAgainPercentage).toBe(percentage);
});

test.each([
  [{ region: ' Rioja', country: 'Spain ' }, 'Rioja, Spain'],
  [{ region: 'Rioja' }, 'Rioja'],
  [{ country: 'Spain ' }, 'Spain '],
  [{}, ''],
])('formats the origin of %j as "%s"', (json, location) => {
  expect(Product.fromJson(json).location).toBe(location);
});

test("returns the name of the product family, or the product's own name if there is none", () => {
  const nameOf = (productFamily?: object) =>
    Product.fromJson({ name: 'Own', productFamily }).familyName;
  expect([
    nameOf({ name: ' Family ' }),
    nameOf({ name: ' ' }),
    nameOf({ id: 1 }),
    nameOf(),
  ]).toEqual(['Family', '', 'Own', 'Own']);
});

test('uses `itemId` as the id of a product whose `id` is missing, but does not copy it to `id` in the JSON', () => {
  const product = Product.fromJson({ itemId: 7, header: null, unknownKey: 1 });
  expect([product.id, new Case({ id: 3, itemId: 4 }).id]).toEqual([7, 3]);
  expect(product.toJson()).toMatchObject({ id: null, itemId: 7, header: null });
  product.id = 8;
  expect([product.id, product.toJson().id]).toEqual([8, 8]);
});

test.each([
  [Product, { stockLevel: 1.5 }],
  [Product, { salePrice: '12.99' }],
  [Product, { vegan: 'true' }],
  [Product, { alternateProduct: { product: { name: 5 } } }],
  [Product, { currentProductPricesHistory: { prices: [null] } }],
  [Case, { caseContents: [null] }],
  [Case, { caseSize: 12 }],
])('rejects a record of %p with an invalid value: %j', (model, json) => {
  expect(() => (model as typeof Product).fromJson(json)).toThrow('Expected');
});

test('parses `null` in the price history of a vintage as `undefined`', () => {
  const prices = [null, { listPrice: 12, startDate: 0 }];
  const [vintage] = Product.fromJson({
    productPriceRatingBreakdown: [{ prices }],
  }).productPriceRatingBreakdown!;
  expect(vintage?.prices).toMatchObject([undefined, { listPrice: 12, startDate: new Date(0) }]);
});

test('omits periods without ratings from the price history, but keeps those with an unknown number of ratings', () => {
  const prices = [{ numberOfRatings: 0 }, { numberOfRatings: 2 }, {}];
  const { currentProductPricesHistory } = Product.fromJson({
    currentProductPricesHistory: { prices },
  });
  expect(currentProductPricesHistory?.validPrices?.map((price) => price.numberOfRatings)).toEqual([
    2,
    undefined,
  ]);
});

test('parses a case with its contents', () => {
  const mixedCase = Case.fromJson({
    preOrderPrice: 120,
    expectedDate: 0,
    caseContents: [{ type: 'BEER', product: { itemId: 9 } }, { type: 'wine' }, {}],
  });
  const { Beer, Other } = CaseContentTypeEnum;
  expect(mixedCase.formattedNoDecimalPreorderPrice).toBe('£120');
  expect(mixedCase.caseContents?.map((line) => line.typeEnum)).toEqual([Beer, Other, Other]);
  expect(mixedCase.caseContents?.[0]).toBeInstanceOf(CaseContent);
  expect(mixedCase.caseContents?.[0]?.product?.id).toBe(9);
  expect(mixedCase.toJson().expectedDate).toMatch(/^19(70-01-01|69-12-31)T\d\d:\d\d:00\.000$/);
});

const ada = { firstName: 'Ada', lastName: 'Lowe' };

test.each([
  ['Ada Lowe\'s Story\n\n"Vines, and more vines."', 'Vines, and more vines.'],
  ['Ada Lowe&#39;s Story\n\n"Vines."', 'Vines.'],
  ["Ada Lowe's Story", ''],
  ['"', ''],
  ['Plain &amp; simple', 'Plain & simple'],
  [undefined, ''],
])('formats the story %j of a winemaker as "%s"', (producerStory, shown) => {
  expect(Maker.fromJson({ ...ada, producerStory }).formattedStory).toBe(shown);
});

test('copies a winemaker with a changed value, and compares winemakers by their values', () => {
  const json = { ...ada, numberOfRatings: 12345, activeProducts: [{ id: 1 }, null] };
  const maker = Maker.fromJson(json);
  const followed = maker.copyWith({ iFollowThisMaker: true });
  expect([maker.iFollowThisMaker, followed.iFollowThisMaker]).toEqual([undefined, true]);
  expect(followed.activeProducts).toBe(maker.activeProducts);
  expect([followed.name, followed.formattedRatings]).toEqual(['Ada Lowe', '12,345']);
  expect(Maker.fromJson({ firstName: 'Ada' }).name).toBe('Ada');

  const same = Maker.fromJson(json);
  expect([maker.equals(same), maker.equals(followed)]).toEqual([true, false]);
  same.activeProducts![0]!.name = 'Another';
  expect(maker.equals(same)).toBe(false);
});

import { LikeThis } from '../model/product/like_this';
import { WineStyle } from '../model/wine_profile/wine_style';
import { scriptedBackEnd, someCaller } from '../testing/back_end';
import { ProductService } from './product_service';

const service = ProductService.instance();

test('requests only the first ten products, and drops those that the back end does not know', async () => {
  const { calls } = scriptedBackEnd({
    'GET v1/products': { data: { products: [{ id: 101 }, null, { id: 103 }] } },
  });
  const ids = Array.from({ length: 12 }, (_, index) => String(101 + index));
  const products = await service.fetchProductList(ids, someCaller);
  expect(products?.map((product) => product.id)).toEqual([101, 103]);
  expect(calls).toEqual([
    `GET v1/products?${ids
      .slice(0, 10)
      .map((id) => `productIds=${id}`)
      .join('&')}`,
  ]);
});

test('returns an empty list if the response has no products, and undefined after a failure', async () => {
  const { responses, reports } = scriptedBackEnd({ 'GET v1/products': { data: {} } });
  expect(await service.fetchProductList(['1'], someCaller)).toEqual([]);
  responses['GET v1/products'] = { status: 500, message: 'Out of order' };
  expect(await service.fetchProductList(['1'], someCaller)).toBeUndefined();
  expect(reports).toMatchObject([{ error: 'Out of order' }]);
});

test.each([
  ['no data', { status: 404 }],
  ['a price as text', { data: { product: { salePrice: '9.99' } } }],
  ['no JSON', { body: '<html>' }],
])('reports an error for a product response with %s', async (_, response) => {
  const { reports } = scriptedBackEnd({ 'GET wines/rioja': response });
  expect(await service.fetchProduct('rioja', someCaller)).toBeUndefined();
  expect(reports).toHaveLength(1);
});

test('encodes the product in the path, and refuses path traversal', async () => {
  const { calls, reports } = scriptedBackEnd({ 'GET wines/a%3Fb': { data: {} } });
  await service.fetchProduct('a?b', someCaller);
  for (const url of ['..', '../buddy/follow/customer/ada', 'a/b']) {
    expect(await service.fetchProduct(url, someCaller)).toBeUndefined();
  }
  expect(calls).toEqual(['GET wines/a%3Fb']);
  expect(reports).toHaveLength(3);
});

test('updates the favourites and the wishlist, and shows an error if the favourites are full', async () => {
  const { responses, calls, reports } = scriptedBackEnd({
    'POST wines/rioja/favourite': {},
    'POST wines/rioja/wishlist': { body: '' },
  });
  expect(await service.putOnList('favourite', 'rioja', true, someCaller)).toBe('done');
  expect(await service.putOnList('wishlist', 'rioja', false, someCaller)).toBe('done');
  expect(calls).toEqual([
    'POST wines/rioja/favourite?addToFavourites=true',
    'POST wines/rioja/wishlist?addToWishlist=false',
  ]);
  responses['POST wines/rioja/favourite'] = { status: 405, message: 'Not allowed' };
  expect(await service.putOnList('favourite', 'rioja', true, someCaller)).toBe('refused');
  expect(reports).toMatchObject([
    {
      error: 'Unable to favourite product. Your favourites limit has been exceeded.',
      serverMessage: true,
    },
  ]);
});

test.each([
  [0.6, LikeThis.Maybe, 'maybe', '#FFC107'],
  [0.6, undefined, 'tick', '#54CE34'],
  [0.59, LikeThis.Maybe, 'cross', '#DF171E'],
  [undefined, LikeThis.Like, 'maybe', '#FFC107'],
])(
  'shows whether a wine with the score %s and the verdict %s suits the customer: icon "%s"',
  (score, likeThis, icon, color) => {
    expect(ProductService.getLikeThisIconFromScore(score, likeThis)).toBe(icon);
    expect(ProductService.getLikeThisColor(score, likeThis)).toBe(color);
  },
);

test('counts the wines of each style in a case', () => {
  const styles = service.wineStyleListFromString('Big Red, Rose, Big Red, Unheard of');
  expect(service.groupWineStyles(styles ?? [])).toEqual([
    { style: WineStyle.BigRed, count: 2 },
    { style: WineStyle.Rose, count: 1 },
    { style: WineStyle.NonWine, count: 1 },
  ]);
  expect(service.wineStyleListFromString(undefined)).toBeUndefined();
});

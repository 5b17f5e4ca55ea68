import { dummyProductUrl } from './item.ts';
import type { Product } from './item.ts';
import { otherProducts } from './other_products.ts';
import { allWines } from './wines/all_wines.ts';

const firstId = 20101;

export const seedProducts: Product[] = [...allWines, ...otherProducts].map((product, index) => ({
  ...product,
  id: firstId + index,
  productFamily: { id: 51000 + index, name: product.name },
}));

// Adds the dummy product. The real back end still recommends it, and the app has to hide it.
const dummy = seedProducts[0];
if (dummy) {
  seedProducts.push({
    ...dummy,
    id: 256,
    urlString: dummyProductUrl,
    name: 'Dummy product',
    header: '',
    texts: {},
    productFamily: { id: 1, name: 'Dummy product' },
    recommendationScore: 0.9,
  });
}

const byUrl = new Map(seedProducts.map((product) => [product.urlString, product]));

export function productAt(urlString: string): Product {
  const product = byUrl.get(urlString);
  if (!product) throw new Error(`There is no product ${urlString}`);
  return product;
}

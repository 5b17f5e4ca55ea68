import { productRecord } from '../shop/records/product_record.ts';
import type { CustomerState } from '../shop/customer_state.ts';
import { ok, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';
import type { Item, Product } from '../shop/seed/item.ts';
import { matchOf, styleNames } from '../shop/taste.ts';

const leastLiked = 0.6;
const winesPerStyle = 10;

export const recommendationRoutes = [
  route('GET', 'products/recommendations', ({ query, shop, customer }) => {
    const category = query.get('category')?.toLowerCase();
    const style = styleNames[query.get('style') ?? ''];
    const alsoDisliked = query.get('preferenceLevel') === 'DISLIKE';
    const all = bestMatches(shop.catalogue.items, customer).filter(
      (wine) =>
        (!style || wine.wineStyle === style) &&
        (!category || wine.wineType?.toLowerCase() === category) &&
        (alsoDisliked || scoreOf(wine, customer) >= leastLiked) &&
        (query.get('filterPreviousPurchases') !== 'true' || !hasTried(customer, wine)),
    );
    const limit = Number(query.get('limit') ?? 10);
    const start = all.findIndex(({ id }) => String(id) === query.get('startFrom')) + 1;
    const page = all.slice(start, start + limit);
    return ok({
      recommendations: page.map((wine) => ({
        productId: wine.id,
        score: matchOf(wine, customer).recommendationScore,
      })),
      lastProductId: all.length > start + limit ? page.at(-1)?.id : null,
    });
  }),

  route('GET', 'products/style/{style}', ({ params, shop, customer }) => {
    const style = styleNames[params.style.toUpperCase()];
    if (!style) return refused(404, 'There is no such style.');
    const wines = bestMatches(shop.catalogue.items, customer)
      .filter((wine) => wine.wineStyle === style && wine.stockLevel > 0)
      .slice(0, winesPerStyle);
    return ok({ products: wines.map((wine) => productRecord(wine, customer)), moreToLoad: false });
  }),
];

function bestMatches(items: Item[], customer: CustomerState): Product[] {
  return items
    .filter((item): item is Product => item.productType === 'wine')
    .toSorted((a, b) => scoreOf(b, customer) - scoreOf(a, customer) || a.id - b.id);
}

function scoreOf(wine: Product, customer: CustomerState): number {
  return matchOf(wine, customer).recommendationScore ?? 0;
}

function hasTried(customer: CustomerState, { urlString }: Product): boolean {
  return customer.opinions.get(urlString)?.rating !== undefined;
}

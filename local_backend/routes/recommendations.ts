import { productRecord } from '../shop/records/product_record.ts';
import type { CustomerState } from '../shop/customer_state.ts';
import { ok, refused } from '../server/reply.ts';
import { route } from '../server/route.ts';
import type { Item, Product } from '../shop/seed/item.ts';

/** The styles as recommendations call them. */
const styles: Record<string, string> = {
  SPARKLING: 'Sparkling',
  ROSE: 'Rose',
  RED_FRUITY: 'Fruity Red',
  RED_SMOOTH: 'Smooth Red',
  RED_BIG: 'Big Red',
  WHITE_CRISP: 'Crisp White',
  WHITE_FRUITY: 'Fruity White',
  WHITE_RICH: 'Rich White',
  WHITE_SWEET: 'Sweet White',
  DESSERT_FORTIFIED: 'Dessert & Fortified',
};

const leastLiked = 0.6;
const winesPerStyle = 10;

export const recommendationRoutes = [
  route('GET', 'products/recommendations', ({ query, shop, customer }) => {
    const category = query.get('category')?.toLowerCase();
    const style = styles[query.get('style') ?? ''];
    const alsoDisliked = query.get('preferenceLevel') === 'DISLIKE';
    const all = bestMatches(shop.catalogue.items).filter(
      (wine) =>
        (!style || wine.wineStyle === style) &&
        (!category || wine.wineType?.toLowerCase() === category) &&
        (alsoDisliked || scoreOf(wine) >= leastLiked) &&
        (query.get('filterPreviousPurchases') !== 'true' || !hasTried(customer, wine)),
    );
    const limit = Number(query.get('limit') ?? 10);
    const start = all.findIndex(({ id }) => String(id) === query.get('startFrom')) + 1;
    const page = all.slice(start, start + limit);
    return ok({
      recommendations: page.map((wine) => ({
        productId: wine.id,
        score: wine.recommendationScore,
      })),
      lastProductId: all.length > start + limit ? page.at(-1)?.id : null,
    });
  }),

  route('GET', 'products/style/{style}', ({ params, shop, customer }) => {
    const style = styles[params.style.toUpperCase()];
    if (!style) return refused(404, 'There is no such style.');
    const wines = bestMatches(shop.catalogue.items)
      .filter((wine) => wine.wineStyle === style && wine.stockLevel > 0)
      .slice(0, winesPerStyle);
    return ok({ products: wines.map((wine) => productRecord(wine, customer)), moreToLoad: false });
  }),
];

function bestMatches(items: Item[]): Product[] {
  return items
    .filter((item): item is Product => item.productType === 'wine')
    .toSorted((a, b) => scoreOf(b) - scoreOf(a) || a.id - b.id);
}

function scoreOf({ recommendationScore = 0 }: Product): number {
  return recommendationScore;
}

function hasTried(customer: CustomerState, { urlString }: Product): boolean {
  return customer.opinions.get(urlString)?.rating !== undefined;
}

import { ok, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';
import { productRecord } from '../shop/records/product_record.ts';
import { wines } from '../shop/search/product_kinds.ts';
import { choicesOf, resultsPage } from '../shop/search/results_page.ts';
import { allKinds, find, passes } from '../shop/search/search.ts';
import type { Product } from '../shop/seed/item.ts';

const maxSuggestions = 12;

export const searchRoutes = [
  route('POST', 'pagedSearch', ({ query, shop, customer }) =>
    ok(resultsPage(query, shop, customer)),
  ),

  route('GET', 'autocomplete', ({ query, shop }) => {
    const text = query.get('query')?.trim() ?? '';
    const found =
      text === ''
        ? []
        : allKinds.flatMap((kind) =>
            find(text, kind, shop).map(({ item, weight }) => ({ item, kind, weight })),
          );
    return ok({
      results: found
        .toSorted((one, other) => other.weight - one.weight)
        .slice(0, maxSuggestions)
        .map(({ item: { id, name, sorvinPrice, urlString }, kind: { itemType } }) => ({
          itemId: id,
          itemType,
          name,
          sorvinPrice,
          urlString,
        })),
    });
  }),

  route('GET', 'topRecommendation', ({ query, shop, customer }) => {
    const best = find(query.get('searchText') ?? '', wines, shop)
      .filter(({ item }) => passes(item, wines, choicesOf(query), customer))
      .map(({ item }) => item as Product)
      .filter(({ stockLevel, urlString }) => stockLevel > 0 && !customer.opinions.has(urlString))
      .toSorted((one, other) => scoreOf(other) - scoreOf(one))
      .at(0);
    return best && scoreOf(best) >= fairMatch
      ? ok({ product: productRecord(best, customer) })
      : refused(404, 'Nothing there is quite your taste.');
  }),
];

const fairMatch = 0.8;
const scoreOf = ({ recommendationScore = 0 }: Product) => recommendationScore;

import { plainText, wordsOf } from './search/plain_text.ts';
import type { Catalogue } from './catalogue.ts';
import type { CustomerState } from './customer_state.ts';
import { type Item, dummyProductUrl, type Product } from './seed/item.ts';

const pageSize = 10;

/**
 * Returns the products that the customer has ordered, alone or in a case. Those in the latest order come first. Leaves
 * out the dummy product that some orders contain.
 */
function bought({ orders }: CustomerState): Product[] {
  const products = orders
    .flatMap(({ lines }) => lines)
    .flatMap(({ item }) =>
      item.productType === 'case' ? item.contents.map(({ product }) => product) : [item],
    );
  return [...new Set(products)].filter(({ urlString }) => urlString !== dummyProductUrl);
}

export const favouritesOf = (customer: CustomerState, catalogue: Catalogue): Item[] =>
  marked(customer, catalogue, 'favourite');

/** The customer's lists of wines, by the app's names for them. */
const lists: Record<string, (customer: CustomerState, catalogue: Catalogue) => Item[]> = {
  BOUGHT: bought,
  RATED: (customer, catalogue) => marked(customer, catalogue, 'rating'),
  UNRATED: unrated,
  RATABLE: (customer) => unrated(customer).filter(({ id }) => !customer.skippedRatings.has(id)),
  FAVOURITES: favouritesOf,
  WISHLIST: (customer, catalogue) => marked(customer, catalogue, 'wishlist'),
};

function unrated(customer: CustomerState): Product[] {
  return bought(customer).filter(
    ({ urlString }) => customer.opinions.get(urlString)?.rating === undefined,
  );
}

function marked(
  { opinions }: CustomerState,
  catalogue: Catalogue,
  mark: 'rating' | 'favourite' | 'wishlist',
): Item[] {
  return [...opinions].flatMap(([url, opinion]) => {
    const item = opinion[mark] ? catalogue.byUrl(url) : undefined;
    return item ?? [];
  });
}

const allOwnWines = (customer: CustomerState, catalogue: Catalogue) => [
  ...new Set(
    ['BOUGHT', 'RATED', 'FAVOURITES', 'WISHLIST'].flatMap((name) =>
      lists[name]!(customer, catalogue),
    ),
  ),
];

/**
 * Returns one page of the customer's wines: from the list that the request names, or from all lists. If the request
 * contains a search text, only returns matching wines.
 */
export function ownWines(customer: CustomerState, catalogue: Catalogue, query: URLSearchParams) {
  const all = (lists[query.get('filter') ?? ''] ?? allOwnWines)(customer, catalogue);
  const words = wordsOf(query.get('search') ?? '');
  const found = all.filter((item) => {
    const { country = '', wineGrape = '' } = item.productType === 'case' ? {} : item;
    const text = plainText(`${item.name} ${country} ${wineGrape}`);
    return words.every((word) => text.includes(word));
  });
  const start = Number(query.get('firstResult'));
  return {
    items: found.slice(start, start + pageSize),
    moreToLoad: found.length > start + pageSize,
  };
}

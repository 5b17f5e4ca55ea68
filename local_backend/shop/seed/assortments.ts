import type { CustomerState } from '../customer_state.ts';
import { isRealWine } from './item.ts';
import type { Item, Product } from './item.ts';

export const assortmentPageSize = 20;

/** The lists of products that the app can request, by name. */
export const assortments: Record<string, (items: Item[], customer: CustomerState) => Item[]> = {
  beer_merch: (items) => items.filter(({ productType }) => /beer|non wine/.test(productType)),
  Stelvo: (items) => reservable(items).filter(({ productType }) => productType !== 'case'),
  // Only members get the list of clubs.
  'Stelvo Cases': (items, { details }) =>
    reservable(items).filter(({ productType }) => productType === 'case' && details.sorvin),
  emptyBasket: (items) => bestLiked(casesForAll(items)),
  frontPageBrandNew: (items) =>
    wines(items)
      .filter(({ vintage }) => vintage === '2025')
      .slice(0, 30),
  'frontPageBestOffers - LoggedIn': (items) =>
    [...wines(items), ...casesForAll(items)]
      .toSorted((a, b) => b.listPrice / b.sorvinPrice - a.listPrice / a.sorvinPrice)
      .slice(0, 45),
  // Includes wines that have sold out.
  frontPageBestSellers: (items) => bestLiked(allWines(items)).slice(0, 200),
  frontPageLastChance: (items) =>
    wines(items)
      .toSorted((a, b) => a.stockLevel - b.stockLevel)
      .slice(0, assortmentPageSize),
  frontPageMoreTavir: (items) =>
    items.filter(({ productType }) => /spirit|oil|non wine/.test(productType)),
  // `frontPageSweetSpot` is missing on purpose: the real back end only has this list during campaigns.
};

function allWines(items: Item[]): Product[] {
  return items.filter(isRealWine);
}

function wines(items: Item[]): Product[] {
  return allWines(items).filter(({ stockLevel }) => stockLevel > 0);
}

function casesForAll(items: Item[]): Item[] {
  return items.filter(
    (item) =>
      item.productType === 'case' && item.stockLevel > 1 && !item.preOrder && !item.sorvinOnly,
  );
}

function reservable(items: Item[]): Item[] {
  return items.filter((item) => item.canBeReserved);
}

function bestLiked<T extends Item>(items: T[]): T[] {
  return items.toSorted((a, b) => b.wouldBuyAgain - a.wouldBuyAgain);
}

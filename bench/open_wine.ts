import type { Page } from '@playwright/test';
import { Catalogue } from '../local_backend/shop/catalogue.ts';
import type { Product } from '../local_backend/shop/seed/item.ts';
import { wineOnLongShelf } from './long_shelf.ts';
import { compareOpening, rounds, timeToOpen } from './opening.ts';
import { withPrograms } from './programs.ts';

/**
 * Returns the wines that a benchmark opens from a shelf with `shelf` wines. Leaves out the sample wines for special
 * cases (`wine-…`), as some lack texts or contain HTML.
 */
export const benchedWines = (shelf: number): Product[] =>
  new Catalogue()
    .manyWines(shelf)
    .filter((item): item is Product => item.productType === 'wine')
    .filter(({ stockLevel, urlString }) => stockLevel > 0 && !urlString.startsWith('wine-'))
    .slice(0, rounds);

/**
 * Measures opening a wine from a long shelf, until the page shows its picture, and how well the wine matches the
 * customer's taste.
 */
async function open(page: Page, wine: Product): Promise<number> {
  const { header, name, recommendationScore = 0 } = wine;
  const match = `${Math.round(recommendationScore * 100)}% match for you`;
  const link = await wineOnLongShelf(page, name);
  return timeToOpen(page, link, { texts: [header, match], hasPicture: true });
}

/** Compares opening a wine in our app and in the minimal app in `control/`. */
export async function benchOpenWine(): Promise<void> {
  await withPrograms({ shelf: { wines: 200 } }, (programs) =>
    compareOpening(
      'From the tap on a wine until the page is painted',
      programs,
      benchedWines(200),
      open,
    ),
  );
}

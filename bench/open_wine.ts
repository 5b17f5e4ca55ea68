import type { Page } from '@playwright/test';
import { Catalogue } from '../local_backend/shop/catalogue.ts';
import type { Product } from '../local_backend/shop/seed/item.ts';
import { wineOnLongShelf } from './long_shelf.ts';
import { compareOpening, rounds, timeToOpen } from './opening.ts';
import { withPrograms } from './programs.ts';

/** Ordinary wines of a long shelf. Those of the seed that stand for a special case lack texts, or have HTML in them. */
export const benchedWines = (shelf: number): Product[] =>
  new Catalogue()
    .manyWines(shelf)
    .filter((item): item is Product => item.productType === 'wine')
    .filter(({ stockLevel, urlString }) => stockLevel > 0 && !urlString.startsWith('wine-'))
    .slice(0, rounds);

/** From a long shelf, until the wheel tells what the customer may think of the wine. */
async function open(page: Page, wine: Product): Promise<number> {
  const { header, name, recommendationScore = 0 } = wine;
  const match = `${Math.round(recommendationScore * 100)}% match for you`;
  const link = await wineOnLongShelf(page, name);
  return timeToOpen(page, link, { texts: [header, match], hasPicture: true });
}

/** Compares the way into a wine with a bare screen that fetches and shows the same data. */
export async function benchOpenWine(): Promise<void> {
  await withPrograms({ shelf: { wines: 200 } }, (programs) =>
    compareOpening('From the tap on a wine to its painted page', programs, benchedWines(200), open),
  );
}

import type { Page } from '@playwright/test';
import { Catalogue } from '../local_backend/shop/catalogue.ts';
import type { Product } from '../local_backend/shop/seed/item.ts';
import { wineOnLongShelf } from './long_shelf.ts';
import { benchedWines } from './open_wine.ts';
import { compareOpening, timeToOpen } from './opening.ts';
import { withPrograms } from './programs.ts';

/** As many as the largest winemakers have. */
const wines = 60;

/** From a wine's page. */
async function open(page: Page, { name, winemakerName = '' }: Product): Promise<number> {
  const inStock = new Catalogue().manyWines(wines).filter(({ stockLevel }) => stockLevel > 0);
  await (await wineOnLongShelf(page, name)).tap();
  const maker = page.getByRole('link', { name: `By ${winemakerName}` }).last();
  await maker.waitFor();
  // The page slides in, and fetches what it has further down.
  await page.waitForTimeout(1500);
  const [firstName] = winemakerName.split(' ');
  const time = await timeToOpen(page, maker, {
    texts: [`| ${inStock.length} wines |`, `${firstName}'s wines`],
    hasPicture: true,
  });
  // Until the maker's page has slid away, the last of these buttons is still its own.
  await page.waitForTimeout(1000);
  await page.getByRole('button', { name: 'Back', exact: true }).last().tap();
  await page.waitForTimeout(1000);
  return time;
}

/** Compares the way into a maker of many wines with a bare screen that fetches and shows the same data. */
export async function benchOpenMaker(): Promise<void> {
  await withPrograms({ shelf: { wines } }, (programs) =>
    compareOpening(
      'From the tap on a winemaker to their painted page',
      programs,
      benchedWines(wines),
      open,
    ),
  );
}

import type { Page } from '@playwright/test';
import { Catalogue } from '../local_backend/shop/catalogue.ts';
import type { Product } from '../local_backend/shop/seed/item.ts';
import { wineOnLongShelf } from './long_shelf.ts';
import { benchedWines } from './open_wine.ts';
import { compareOpening, timeToOpen } from './opening.ts';
import { withPrograms } from './programs.ts';

/**
 * The number of wines of each winemaker in the local shop, including sold-out ones: as many as the largest real
 * winemakers have.
 */
const winesPerMaker = 60;

/** Opens a wine's page, then measures opening the winemaker's page from it. */
async function open(page: Page, { name, winemakerName = '' }: Product): Promise<number> {
  const inStock = new Catalogue()
    .manyWines(winesPerMaker)
    .filter(({ stockLevel }) => stockLevel > 0);
  await (await wineOnLongShelf(page, name)).tap();
  const maker = page.getByRole('link', { name: `By ${winemakerName}` }).last();
  await maker.waitFor();
  // Wait until the page has slid in and loaded its lower sections.
  await page.waitForTimeout(1500);
  const [firstName] = winemakerName.split(' ');
  const time = await timeToOpen(page, maker, {
    texts: [`| ${inStock.length} wines |`, `${firstName}'s wines`],
    hasPicture: true,
  });
  // Wait until the winemaker's page has slid out. Until then, the last "Back" button on the screen belongs to that
  // page.
  await page.waitForTimeout(1000);
  await page.getByRole('button', { name: 'Back', exact: true }).last().tap();
  await page.waitForTimeout(1000);
  return time;
}

/** Compares opening a winemaker with many wines in our app and in the minimal app in `control/`. */
export async function benchOpenMaker(): Promise<void> {
  await withPrograms({ shelf: { wines: winesPerMaker } }, (programs) =>
    compareOpening(
      'From the tap on a winemaker until the page is painted',
      programs,
      benchedWines(winesPerMaker),
      open,
    ),
  );
}

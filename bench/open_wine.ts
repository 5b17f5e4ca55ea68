import type { Page } from '@playwright/test';
import { Catalogue } from '../local_backend/shop/catalogue.ts';
import type { Item } from '../local_backend/shop/seed/item.ts';
import { showFirstShelf } from './first_shelf.ts';
import { compareOpening, rounds, timeToOpen } from './opening.ts';
import { withPrograms } from './programs.ts';

/** From the first shelf. */
async function open(page: Page, { header, name, texts }: Item): Promise<number> {
  const wine = page.getByRole('link').filter({ hasText: name }).first();
  await (await showFirstShelf(page)).hover();
  while ((await wine.count()) === 0) await page.mouse.wheel(200, 0);
  await wine.scrollIntoViewIfNeeded();
  const [firstPoint = ''] = texts.whatWeThink?.match(/(?<=<li>)[^<]+/) ?? [];
  return timeToOpen(page, wine, { texts: [header, firstPoint], hasPicture: true });
}

/** Compares the way into a wine with a bare screen that fetches and shows the same data. */
export async function benchOpenWine(): Promise<void> {
  const wines = new Catalogue()
    .manyWines(200)
    // Those of the seed that stand for a special case lack texts, or have HTML in them.
    .filter(({ stockLevel, urlString }) => stockLevel > 0 && !urlString.startsWith('wine-'))
    .slice(0, rounds);
  await withPrograms({ shelf: { wines: 200 } }, (programs) =>
    compareOpening('From the tap on a wine to its painted page', programs, wines, open),
  );
}

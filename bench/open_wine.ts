import type { Page } from '@playwright/test';
import { Catalogue } from '../local_backend/shop/catalogue.ts';
import type { Item } from '../local_backend/shop/seed/item.ts';
import { showFirstShelf } from './first_shelf.ts';
import { withPrograms } from './programs.ts';
import { median } from './timing.ts';

const warmUps = 3;
const rounds = 25;

/** Taps a wine on the first shelf, and measures until its texts and its picture have been painted. */
async function openOnce(page: Page, { header, name, texts }: Item): Promise<number> {
  const wine = page.getByRole('link').filter({ hasText: name }).first();
  await (await showFirstShelf(page)).hover();
  while ((await wine.count()) === 0) await page.mouse.wheel(200, 0);
  await wine.scrollIntoViewIfNeeded();

  const [firstPoint = ''] = texts.whatWeThink?.match(/(?<=<li>)[^<]+/) ?? [];
  const milliseconds = await page.evaluateHandle(
    (expected) => {
      const plain = (text: string) => text.replaceAll('’', "'");
      const isComplete = () => {
        const shown = plain(document.body.textContent);
        const hasPicture = [...document.images].some(
          ({ complete, naturalWidth, width }) =>
            complete && naturalWidth > 0 && width >= innerWidth,
        );
        return hasPicture && expected.every((text) => shown.includes(plain(text)));
      };
      const painted = new Promise<number>((resolve) => {
        const begin = ({ timeStamp }: Event) => {
          const look = () => {
            if (isComplete()) setTimeout(() => resolve(performance.now() - timeStamp));
            else requestAnimationFrame(look);
          };
          requestAnimationFrame(look);
        };
        addEventListener('pointerup', begin, { capture: true, once: true });
      });
      return { painted };
    },
    [header, firstPoint],
  );
  await wine.tap();
  const result = await milliseconds.evaluate(({ painted }) => painted);
  await page.waitForTimeout(700);
  await page.getByRole('button', { name: 'Back' }).tap();
  await page.waitForTimeout(300);
  return result;
}

/** Compares the way into a wine with a bare screen that fetches and shows the same data, in turns. */
export async function benchOpenWine(): Promise<void> {
  const wines = new Catalogue()
    .manyWines(200)
    // Those of the seed that stand for a special case lack texts, or have HTML in them.
    .filter(({ stockLevel, urlString }) => stockLevel > 0 && !urlString.startsWith('wine-'))
    .slice(0, warmUps + rounds);
  await withPrograms({ shelf: { wines: 200 } }, async (programs) => {
    const times = new Map(programs.map(({ name }) => [name, [] as number[]]));
    for (const wine of wines) {
      for (const { name, page } of programs) times.get(name)?.push(await openOnce(page, wine));
    }
    console.log('From the tap on a wine to its painted page');
    const [control = NaN, app = NaN] = [...times].map(([name, all]) => {
      const middle = median(all.slice(warmUps));
      console.log(`  ${name.padEnd(8)} ${middle.toFixed(0)} ms`);
      return middle;
    });
    console.log(`  ratio    ${(app / control).toFixed(2)}`);
  });
}

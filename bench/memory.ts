import type { CDPSession, Page } from '@playwright/test';
import { demoCustomer } from '../local_backend/shop/seed/customers.ts';
import { wineOnLongShelf } from './long_shelf.ts';
import { benchedWines } from './open_wine.ts';
import { withPrograms } from './programs.ts';
import { compare } from './timing.ts';

const rounds = 50;
const shelf = 200;
/**
 * Browsers make machine code of busy functions, and note which kinds of values each of them meets. This grows for many
 * rounds while the app holds nothing more, so here they do without.
 */
const interpreted =
  '--js-flags=--jitless --no-flush-bytecode --invocation-count-for-feedback-allocation=1000000';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/**
 * The home tab makes its shelves when they come near, and keeps them. With 200 wines each, one that came in a later
 * round would look like a leak of a megabyte.
 */
async function readHomeToItsEnd(page: Page): Promise<void> {
  const lastShelf = page.getByRole('group', { name: 'Sweet spot wines', exact: true });
  await page.mouse.move(200, 400);
  while ((await lastShelf.count()) === 0) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(50);
  }
  await lastShelf.getByRole('link').first().waitFor();
}

/** All of home, a wine, the basket, a search, the wall and the settings, each until it shows what it has loaded. */
async function goRound(page: Page): Promise<void> {
  const tab = (name: string) => page.getByRole('tab', { name }).first().tap();
  const [wine] = benchedWines(shelf);
  await tab('Home');
  await readHomeToItsEnd(page);
  await (await wineOnLongShelf(page, wine!.name)).tap();
  await page.getByText(wine!.header, { exact: true }).last().waitFor();
  await button(page, 'Back').tap();

  await tab('Basket');
  await button(page, 'Increase quantity').waitFor();

  await tab('Search');
  const field = page.getByPlaceholder('Search by grape, country...').last();
  await field.fill('chardonnay');
  await field.press('Enter');
  await button(page, 'Filter').waitFor();
  await button(page, 'Clear search').tap();

  await tab('Emma');
  await tab('Community');
  await button(page, 'Post a message to my wall').waitFor();
  await button(page, 'Account settings').tap();
  await button(page, 'Log out').waitFor();
  await button(page, 'Back').tap();
}

/** What is still held after everything that nobody needs has been given back. */
async function heapOf(session: CDPSession): Promise<number> {
  // The browser keeps what was logged, for whoever opens its console.
  await session.send('Runtime.discardConsoleEntries');
  for (let time = 0; time < 3; time++) await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 2 ** 20;
}

/** Compares what the app holds after many rounds through its areas with what it holds after the first. */
export async function benchMemory(): Promise<void> {
  const basket = { emailAddress: demoCustomer.email, items: { 'wine-liked': 6 } };
  await withPrograms(
    { shelf: { wines: shelf }, basket },
    async (programs) => {
      const { page } = programs.find(({ name }) => name === 'app')!;
      const session = await page.context().newCDPSession(page);
      await goRound(page);
      const first = await heapOf(session);
      for (let round = 1; round < rounds; round++) {
        await goRound(page);
        if (process.env.VERBOSE) console.log(round, (await heapOf(session)).toFixed(2));
      }
      const last = await heapOf(session);
      compare('What the app holds', ['first round', first], [`after ${rounds}`, last], 'MB');
    },
    [interpreted],
  );
}

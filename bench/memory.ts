import type { CDPSession, Page } from '@playwright/test';
import { demoCustomer } from '../local_backend/shop/seed/customers.ts';
import { wineOnLongShelf } from './long_shelf.ts';
import { benchedWines } from './open_wine.ts';
import { withPrograms } from './programs.ts';
import { compare } from './timing.ts';

const rounds = 50;
const shelf = 200;
/** The machine code that browsers make of busy functions would count as growth. */
const interpreted = '--js-flags=--jitless --no-flush-bytecode';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/** Home, a wine, the basket, a search, the wall and the settings, each until it shows what it has loaded. */
async function goRound(page: Page): Promise<void> {
  const tab = (name: string) => page.getByRole('tab', { name }).first().tap();
  const [wine] = benchedWines(shelf);
  await tab('Home');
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

import type { CDPSession, Page } from '@playwright/test';
import { demoCustomer } from '../local_backend/shop/seed/customers.ts';
import { wineOnLongShelf } from './long_shelf.ts';
import { benchedWines } from './open_wine.ts';
import { withPrograms } from './programs.ts';
import { compare } from './timing.ts';

const rounds = 50;
const winesOnShelf = 200;
/**
 * Turns off the browser's JavaScript compiler. It collects data about functions that run often, which would look like a
 * memory leak.
 */
const interpreterFlag =
  '--js-flags=--jitless --no-flush-bytecode --invocation-count-for-feedback-allocation=1000000';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/**
 * Scrolls to the end of the home tab, so that all shelves are rendered before the first measurement. Rendered shelves
 * stay in memory, so one that is rendered later would look like a memory leak.
 */
async function scrollToEndOfHome(page: Page): Promise<void> {
  const lastShelf = page.getByRole('group', { name: 'Sweet spot wines', exact: true });
  await page.mouse.move(200, 400);
  while ((await lastShelf.count()) === 0) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(50);
  }
  await lastShelf.getByRole('link').first().waitFor();
}

/** Opens the app's main pages once, and waits until each one has loaded. */
async function visitMainPages(page: Page): Promise<void> {
  const tab = (name: string) => page.getByRole('tab', { name }).first().tap();
  const [wine] = benchedWines(winesOnShelf);
  await tab('Home');
  await scrollToEndOfHome(page);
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

/** Returns the memory in use after garbage collection, in MB. */
async function measureHeap(session: CDPSession): Promise<number> {
  // Clear the browser's console first: it keeps logged objects in memory.
  await session.send('Runtime.discardConsoleEntries');
  for (let time = 0; time < 3; time++) await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 2 ** 20;
}

/**
 * Finds memory leaks: compares the memory in use after opening the app's main pages once, and after doing so many
 * times.
 */
export async function benchMemory(): Promise<void> {
  const basket = { emailAddress: demoCustomer.email, items: { 'wine-liked': 6 } };
  await withPrograms(
    { shelf: { wines: winesOnShelf }, basket },
    async (programs) => {
      const { page } = programs.find(({ name }) => name === 'app')!;
      const session = await page.context().newCDPSession(page);
      await visitMainPages(page);
      const first = await measureHeap(session);
      for (let round = 1; round < rounds; round++) {
        await visitMainPages(page);
        if (process.env.VERBOSE) console.log(round, (await measureHeap(session)).toFixed(2));
      }
      const last = await measureHeap(session);
      compare(
        'Memory used by the app',
        ['first round', first],
        [`after ${rounds} rounds`, last],
        'MB',
      );
    },
    [interpreterFlag],
  );
}

import type { Locator, Page } from '@playwright/test';

/** Marks the first shelf of wines that is many times as wide as the screen, and tells whether there is one. */
function markLongShelf(): boolean {
  const isLong = (element: Element) =>
    element.scrollWidth > 10 * innerWidth && element.querySelector('[role=link]') !== null;
  const scrolls = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowX);
  const shelf =
    document.querySelector('[data-long-shelf]') ??
    [...document.querySelectorAll('div')].find((element) => isLong(element) && scrolls(element));
  shelf?.setAttribute('data-long-shelf', '');
  return shelf !== undefined;
}

/**
 * The first shelf that is as long as the shop makes it, in the middle of the screen. Shelves are made only when they
 * come near, and above it can stand short ones, which each program orders in its own way.
 */
export async function showLongShelf(page: Page): Promise<Locator> {
  await page.mouse.move(200, 400);
  while (!(await page.evaluate(markLongShelf))) {
    await page.mouse.wheel(0, 200);
    await page.waitForTimeout(50);
  }
  const shelf = page.locator('[data-long-shelf]');
  await shelf.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  return shelf;
}

/** A wine of that shelf, with this name. */
export async function wineOnLongShelf(page: Page, name: string): Promise<Locator> {
  const shelf = await showLongShelf(page);
  const wine = shelf.getByRole('link').filter({ hasText: name }).first();
  await shelf.hover();
  while ((await wine.count()) === 0) await page.mouse.wheel(200, 0);
  await wine.scrollIntoViewIfNeeded();
  return wine;
}

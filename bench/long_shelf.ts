import type { Locator, Page } from '@playwright/test';

/**
 * Finds the first shelf that is more than ten screens wide, and marks it with an attribute. Returns false if none is
 * rendered yet.
 */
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
 * Scrolls down until the first long shelf is rendered, and returns it. Our app renders shelves only near the screen.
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

/** Scrolls the shelf that `showLongShelf` finds to the wine with this name, and returns the wine's link. */
export async function wineOnLongShelf(page: Page, name: string): Promise<Locator> {
  const shelf = await showLongShelf(page);
  const wine = shelf.getByRole('link').filter({ hasText: name }).first();
  await shelf.hover();
  while ((await wine.count()) === 0) await page.mouse.wheel(200, 0);
  await wine.scrollIntoViewIfNeeded();
  return wine;
}

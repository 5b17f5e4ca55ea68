import type { Locator, Page } from '@playwright/test';

/** The first shelf of small wines, in the middle of the screen. It is made only when it comes near. */
export async function showFirstShelf(page: Page): Promise<Locator> {
  const wine = page.getByRole('link').first();
  await page.mouse.move(200, 400);
  while ((await wine.count()) === 0) {
    await page.mouse.wheel(0, 200);
    await page.waitForTimeout(50);
  }
  await wine.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  return wine;
}

/** A wine of that shelf, with this name. */
export async function wineOnFirstShelf(page: Page, name: string): Promise<Locator> {
  const wine = page.getByRole('link').filter({ hasText: name }).first();
  await (await showFirstShelf(page)).hover();
  while ((await wine.count()) === 0) await page.mouse.wheel(200, 0);
  await wine.scrollIntoViewIfNeeded();
  return wine;
}

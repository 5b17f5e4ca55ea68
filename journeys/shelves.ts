import type { Locator, Page } from '@playwright/test';

/** Scrolls until the element exists. Pages and shelves only render what is near the screen. */
export async function scrollTo(
  page: Page,
  element: Locator,
  across: number,
  down: number,
): Promise<void> {
  while ((await element.count()) === 0) await page.mouse.wheel(across, down);
  await element.scrollIntoViewIfNeeded();
}

/** Scrolls to the shelf with this title on the home tab, then to a wine on it. Returns the wine's link. */
export async function wineOnShelf(page: Page, title: string, name: RegExp): Promise<Locator> {
  const shelf = page.getByRole('group', { name: title });
  const wine = shelf.getByRole('link', { name });
  await page.getByRole('group').first().waitFor();
  await page.mouse.move(200, 400);
  await scrollTo(page, shelf, 0, 300);
  await shelf.getByRole('link').first().hover();
  await scrollTo(page, wine, 200, 0);
  return wine;
}

import type { Locator, Page } from '@playwright/test';
import { expect, signIn, test } from './shop.ts';

const field = (page: Page) => page.getByPlaceholder('Search by grape, country...').last();
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();

/** Scrolls until the row exists. Lists only render rows near the screen. */
async function scrollTo(page: Page, row: Locator): Promise<void> {
  await page.mouse.move(200, 500);
  while ((await row.count()) === 0) {
    await page.mouse.wheel(0, 400);
    await page.evaluate(
      () => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve))),
    );
  }
  await row.scrollIntoViewIfNeeded();
}

test.beforeEach(async ({ page }) => {
  await signIn(page);
  await page.getByRole('tab', { name: 'Search' }).click();
});

test('keeps the typed letters and their suggestions when the customer returns from a suggested wine', async ({
  page,
}) => {
  await field(page).pressSequentially('digg');
  const suggestion = page.getByRole('link', { name: /Ditch Digger’s Malbec/ });
  await suggestion.tap();
  await expect(page.getByText('Violets, blueberry and mountain air')).toBeVisible();
  await button(page, 'Back').tap();
  await expect(suggestion).toBeVisible();
  await expect(field(page)).toBeFocused();

  await button(page, 'Clear search').tap();
  await field(page).tap();
  await page.getByRole('button', { name: /^Joaquín.*Malbec$/ }).tap();
  await expect(suggestion).toBeVisible();

  await button(page, 'Clear search').tap();
  await button(page, 'Scan a bottle').tap();
  await expect(page.getByRole('tab', { name: 'Scan' })).toHaveAttribute('aria-selected', 'true');
});

test('keeps filters, sort order and scroll position of a search while a wine is open', async ({
  page,
}) => {
  test.slow();
  await field(page).fill('smoth red');
  await field(page).press('Enter');
  await expect(page.getByText(/We found 33 results for\s+<smooth red>/)).toBeVisible();

  await field(page).fill('red');
  await field(page).press('Enter');
  await button(page, 'Filter').click();
  await button(page, 'Country').click();
  await page.getByRole('checkbox', { name: 'France' }).click();
  await button(page, 'Back').click();
  await page.getByRole('checkbox', { name: 'Vegan' }).click();
  await button(page, 'View 18 wines').click();
  const wine = page.getByRole('button', { name: /First Day Syrah/ });
  await scrollTo(page, wine);
  await page.mouse.wheel(0, -200);
  await button(page, 'Sort').click();
  await page.getByRole('radio', { name: 'Price: high to low' }).click();
  await expect(page.getByRole('button', { name: /Barrel Selection Merlot/ })).toBeVisible();

  await scrollTo(page, wine);
  await wine.click();
  await expect(page.getByRole('heading', { name: /First Day Syrah/ })).toBeVisible();
  await button(page, 'Back').click();
  await expect(wine).toBeInViewport();

  await page.getByRole('tab', { name: 'Basket' }).click();
  await page.getByRole('tab', { name: 'Search' }).click();
  await expect(wine).toBeInViewport();
  await expect(field(page)).toHaveValue('red');
  // The last of the 18 results.
  await scrollTo(page, page.getByRole('button', { name: /Delestrac Cinsault/ }));
});

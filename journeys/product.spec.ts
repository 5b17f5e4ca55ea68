import type { Locator, Page } from '@playwright/test';
import { expect, signIn, test } from './shop.ts';

/** Lists make their rows only when they come near the screen. */
async function scrollTo(page: Page, row: Locator): Promise<void> {
  await page.mouse.move(200, 400);
  while ((await row.count()) === 0) await page.mouse.wheel(0, 600);
  await row.scrollIntoViewIfNeeded();
}

test('from the list to a sold-out wine, back, and to what another wine costs elsewhere', async ({
  page,
}) => {
  await signIn(page);
  await expect(page.getByRole('heading', { name: 'Best sellers' })).toBeVisible();

  const soldOut = page.getByRole('link', { name: /Claim 49 Pinot Noir/ });
  await scrollTo(page, soldOut);
  await expect(soldOut).toContainText(/sold out/i);
  await soldOut.click();
  await expect(page.getByRole('button', { name: 'Out of stock' })).toBeDisabled();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(soldOut).toBeInViewport();

  const wine = page.getByRole('link', { name: /Third Bend Sauvignon Blanc/ });
  await scrollTo(page, wine);
  await wine.click();
  await expect(page.getByText('Gooseberry and passion fruit')).toBeVisible();
  await page.getByRole('button', { name: 'Meet the winemaker' }).click();
  await expect(page.getByText('A small part ferments in old oak')).toBeInViewport();
  await page.getByRole('button', { name: 'How we know the market price' }).click();
  const prices = page.getByRole('dialog');
  await expect(prices).toContainText(/The Corner Decanter.*£18\.99.*Tavir Wines.*£16\.99/s);
  await page.keyboard.press('Escape');
  await expect(prices).toHaveCount(0);

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(wine).toBeInViewport();
});

import { wineOnShelf } from './shelves.ts';
import { expect, signIn, test } from './shop.ts';

test('from a shelf to a sold-out wine, back, and to what another wine costs elsewhere', async ({
  page,
}) => {
  // A long way through the shelves.
  test.slow();
  await signIn(page);
  const soldOut = await wineOnShelf(page, 'Best sellers', /Claim 49 Pinot Noir/);
  await soldOut.click();
  await expect(page.getByRole('button', { name: 'Out of stock' })).toBeDisabled();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(soldOut).toBeInViewport();

  const wine = await wineOnShelf(page, 'Best sellers', /Third Bend Sauvignon Blanc/);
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

import type { Page } from '@playwright/test';
import { expect, signIn, test } from './shop.ts';

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true');
const basketTab = (page: Page) => page.getByRole('tab', { name: 'Basket' });

/** Finds a wine by a part of its name, and opens the sheet for rating it. */
async function rate(page: Page, letters: string): Promise<void> {
  await page.getByRole('tab', { name: 'Search' }).click();
  await page.getByPlaceholder('Search by grape, country...').last().fill(letters);
  await page.getByRole('link', { name: new RegExp(letters, 'i') }).click();
  await button(page, 'Rate').click();
}

test.beforeEach(({ page }) => signIn(page));

test('adds a similar wine to the basket after a good rating, and refunds a bottle that the customer reports as faulty', async ({
  page,
}) => {
  test.slow();
  const shelf = page.getByRole('group', { name: 'Would you buy these again?' });
  const first = shelf.getByRole('button', { name: /^Skip rating/ }).first();
  const liked = await first.getAttribute('aria-label');
  await shelf.getByRole('button', { name: 'Yes' }).first().click();
  await button(page, 'Save my review').click();
  await page.getByRole('checkbox', { name: /similar wine/ }).click();
  await button(page, 'Do it').click();
  await button(page, 'Got it, thanks').click();
  await expect(basketTab(page)).toContainText('1');

  await expect(first).not.toHaveAccessibleName(liked!);
  await shelf.getByRole('button', { name: 'No' }).first().click();
  await button(page, 'Save my review').click();
  await button(page, 'The bottle was faulty').click();
  await expect(page.getByText(/We've refunded £/)).toBeVisible();
});

test('recommends a cheaper wine to a customer who dislikes the price', async ({ page }) => {
  test.slow();
  await rate(page, 'Sunday Lunch');
  await page.getByRole('radio', { name: 'No' }).click();
  const hearts = page.getByRole('slider');
  await hearts.press('End');
  await hearts.press('ArrowLeft');
  await button(page, 'Save my review').click();
  await button(page, 'It was too expensive').click();
  await page.getByRole('link', { name: /similar but cheaper wine/ }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('heading', { level: 1 }).last()).not.toContainText('Sunday Lunch');
  await expect(button(page, 'Rate')).toBeVisible();

  // Go back to the first wine. Its "Rate" sheet must show the review that the customer has just saved.
  await button(page, 'Back').click();
  await button(page, 'Rate').click();
  await expect(hearts).toHaveAttribute('aria-valuetext', '4.5 of 5 hearts');
});

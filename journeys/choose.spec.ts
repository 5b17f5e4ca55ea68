import type { Page } from '@playwright/test';
import { expect, signIn, test } from './shop.ts';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const wine = (page: Page, name: string) => page.getByRole('dialog').getByText(name);

test('adds the picked wines to the basket even if a response is slow or lost', async ({
  page,
  shop,
}) => {
  await shop.fillBasket({ 'wine-liked': 4 });
  await signIn(page);
  await page.getByRole('tab', { name: 'Basket' }).click();
  await button(page, 'Help me choose more wines').click();
  await expect(wine(page, 'Bicyclette Gamay')).toBeInViewport();

  await shop.fault({ method: 'POST', path: 'cart/add', fault: 'slow', value: 1500 });
  await button(page, 'Pick').click();
  await button(page, 'Skip').click();
  await expect(page.getByText('5 wines picked')).toBeVisible();
  await expect(button(page, 'Pick')).toBeEnabled();
  await expect(wine(page, 'Church Hall Fino')).toBeInViewport({ ratio: 1 });

  // With this fault, the back end adds the bottle, but its response is lost.
  await shop.fault({ method: 'POST', path: 'cart/add', fault: 'lost' });
  await button(page, 'Pick').click();
  await expect(page.getByText(/Great! You have 6/)).toBeVisible();
  await page.getByRole('button', { name: /^(Done|Cancel)$/ }).click();
  await button(page, 'View basket').click();
  for (const name of [/Bicyclette Gamay/, /Church Hall Fino/]) {
    await expect(page.getByRole('listitem', { name })).toBeVisible();
  }
  await expect(button(page, 'Proceed to checkout').first()).toBeEnabled();
});

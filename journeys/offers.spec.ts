import type { Page } from '@playwright/test';
import { demoCustomer, expect, openProfile, openSubscriptions, signIn, test } from './shop.ts';

const nora = { ...demoCustomer, email: 'nora.fielding@example.com' };
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

test('lets the customer accept a replacement in the basket, an extra wine at the checkout, and a subscription after the order', async ({
  page,
  shop,
}) => {
  test.slow();
  const items = { 'wine-sold-out-one-alternate': 5, 'wine-film': 1, 'fenward-club-case': 1 };
  await shop.fillBasket(items, nora);
  await signIn(page, nora);
  await page.getByRole('tab', { name: 'Basket' }).click();
  await expect(page.getByText('Whoops!')).toBeVisible();
  await button(page, /^Add Pieter Rooiklipper/).dblclick();
  const line = page.getByRole('listitem', { name: /Pieter Rooiklipper/ });
  await expect(line.getByText('5', { exact: true })).toBeVisible();
  await expect(page.getByText('Whoops!')).toHaveCount(0);

  await button(page, 'Proceed to checkout').first().click();
  const buyNow = button(page, /^Buy now/);
  const labelBefore = await buyNow.textContent();
  await button(page, /^Add to basket - /).click();
  await expect(button(page, /^Add to basket/)).toHaveCount(0);
  await expect(buyNow).not.toHaveText(labelBefore!);
  await buyNow.click();

  await expect(page.getByText(/Fancy being prepared for every season/)).toBeVisible();
  await shop.fault({ method: 'POST', path: 'customer/subscriptions', fault: 'lost' });
  await expect(async () => {
    await button(page, 'Count me in').dblclick({ timeout: 1_000 });
    await expect(page.getByText('Thank you Nora, smart move!')).toBeVisible();
  }).toPass();
  await expect(page.getByText(/^Your order is due to arrive/)).toBeVisible();
  await button(page, 'Take me home').click();
  await expect(page.getByRole('tab', { name: 'Basket' })).toContainText('0');

  await openSubscriptions(page, 'Nora');
  await expect(button(page, /^Fenward Case/)).toHaveCount(1);
  await openProfile(page, 'Nora', 'My wines');
  await button(page, 'Order history').click();
  await expect(button(page, /^Order #/)).toHaveCount(1);
});

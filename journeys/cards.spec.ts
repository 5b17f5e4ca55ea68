import type { Page } from '@playwright/test';
import { demoCustomer, expect, openProfile, signIn, test } from './shop.ts';

const daniel = { ...demoCustomer, email: 'daniel.okafor@example.com' };
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('completes a new customer’s first order: address, card, bank check, and delivery to a pick-up store', async ({
  page,
  shop,
}) => {
  test.slow();
  await shop.fillBasket({ 'wine-liked': 6 }, daniel);
  await signIn(page, daniel);
  await page.getByRole('tab', { name: 'Basket' }).click();
  await button(page, 'Proceed to checkout').first().click();
  await page.getByLabel('Addressee').fill('Daniel Okafor');
  await page.getByLabel('Line 1').fill('1 Canal Row');
  await page.getByLabel('City').fill('Bath');
  await page.getByLabel('Postcode').fill('BA1 1AA');
  await button(page, 'Add a new address').click();

  await button(page, 'Proceed to checkout').first().click();
  await button(page, 'Next').click();
  await page.locator('input[type=date]').fill('1988-02-29');
  await button(page, 'Ok').click();
  await page.getByRole('link', { name: 'Change: Payment card' }).click();
  await button(page, 'Add a new card').click();
  const provider = page.frameLocator('iframe');
  await provider.getByRole('button', { name: 'The card is refused' }).click();
  await expect(page.getByText('Your bank doesn’t accept this card.')).toBeVisible();
  await provider.getByLabel('Mastercard 5454').check();
  await provider.getByRole('button', { name: 'Add this card' }).click();
  await expect(page.getByText('Your card was successfully added')).toBeVisible();
  await expect(page.getByRole('radio', { name: /5454/ })).toBeChecked();
  await page.keyboard.press('Escape');

  await button(page, 'Choose a Click and Collect location').click();
  await page.getByRole('link', { name: 'Map view' }).click();
  await button(page, 'Pennywise News Bath').first().click();
  await button(page, 'Deliver to this location').click();
  await expect(page.getByText('ParcelNook')).toBeVisible();

  await button(page, /Buy now/).click();
  await provider.getByRole('button', { name: 'The check fails' }).click();
  await expect(page.getByText(/couldn’t verify this card/)).toBeVisible();
  await button(page, 'Ok').click();
  await button(page, /Buy now/).click();
  await provider.getByRole('button', { name: 'Yes, it is me' }).click();
  await expect(page.getByText(/Thanks for your order Daniel/)).toBeVisible();
  await expect(page.getByText('Mastercard ending 5454')).toBeVisible();

  await button(page, 'Take me home').click();
  await openProfile(page, 'Daniel', 'My wines');
  await expect(button(page, 'View order')).toBeVisible();
  await button(page, 'Order history').click();
  await button(page, /^Order #/).click();
  await expect(page.getByText(/^To: Pennywise News Bath/)).toBeVisible();
});

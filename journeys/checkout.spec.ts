import type { Page } from '@playwright/test';
import { demoCustomer, expect, signIn, test } from './shop.ts';

const orderRequest = { method: 'POST', path: 'secure/checkout/confirm-checkout' };
const hannah = { ...demoCustomer, email: 'hannah.birch@example.com' };

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const changeLink = (page: Page, setting: string) =>
  page.getByRole('link', { name: `Change: ${setting}` });

test('places only one order if the connection is lost after "Buy now"', async ({ page, shop }) => {
  await shop.fillBasket({ 'wine-liked': 6 });
  await signIn(page);
  await page.getByRole('tab', { name: 'Basket' }).click();
  await shop.fault({ ...orderRequest, fault: 'late', value: 1_500 });

  await button(page, 'Proceed to checkout').first().click();
  await button(page, 'Buy now - £17.43').click();
  await expect(page.getByText('We’re checking on your order')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Your order is due to arrive')).toBeVisible();
  expect(await shop.countCalls(orderRequest.method, orderRequest.path)).toBe(1);

  await button(page, 'Take me home').click();
  await expect(page.getByRole('tab', { name: 'Basket' })).toContainText('0');
  await page.getByRole('tab', { name: 'Basket' }).click();
  await expect(page.getByText('Your basket is empty Emma')).toBeVisible();
});

test('confirms an order although the browser has sent it twice, and the back end has refused the second request', async ({
  page,
  shop,
}) => {
  await shop.fillBasket({ 'wine-liked': 6 });
  await signIn(page);
  await page.getByRole('tab', { name: 'Basket' }).click();
  await button(page, 'Proceed to checkout').first().click();
  await shop.fault({ ...orderRequest, fault: 'lostSilently' });
  await button(page, /Buy now/).click();
  await expect(page.getByText('Your order is due to arrive')).toBeVisible();
  expect(await shop.countCalls(orderRequest.method, orderRequest.path)).toBe(2);
});

test('places no order when a double tap on a sheet also hits “Buy now” below the sheet', async ({
  page,
  shop,
}) => {
  await shop.fillBasket({ 'wine-liked': 6 });
  await signIn(page);
  await page.getByRole('tab', { name: 'Basket' }).click();
  await button(page, 'Proceed to checkout').first().click();
  await button(page, 'Leave a note for the driver').click();
  await page.getByRole('textbox').fill('Mind the dog.');
  await button(page, 'Save').click();
  // Wait until the sheet has closed, then tap the button below immediately, like the second half of a double tap.
  await expect(button(page, 'Save')).toHaveCount(0);
  await button(page, /Buy now/).click({ force: true });
  await changeLink(page, 'Driver notes').click();
  await expect(page.getByRole('textbox')).toHaveValue('Mind the dog.');
  expect(await shop.countCalls(orderRequest.method, orderRequest.path)).toBe(0);
});

test('completes a first order after the customer has replaced a declined card', async ({
  page,
  shop,
}) => {
  await shop.fillBasket({ 'wine-liked': 6 }, hannah);
  await signIn(page, hannah);
  await page.getByRole('tab', { name: 'Basket' }).click();
  await button(page, 'Proceed to checkout').first().click();
  await button(page, 'Next').click();
  await page.locator('input[type=date]').fill('1988-02-29');
  await button(page, 'Ok').click();

  await changeLink(page, 'Deliver to').click();
  await page.getByRole('radio').first().press('End');
  await expect(page.getByRole('radio').last()).toBeFocused();
  await page.getByRole('radio', { name: /The Old Dairy/ }).click();
  await expect(page.getByRole('radio', { name: /The Old Dairy/ })).toBeChecked();
  await page.keyboard.press('Escape');
  await button(page, /Buy now/).click();
  await expect(page.getByText('Your bank has declined the payment.')).toBeVisible();
  await button(page, 'Done').click();

  await changeLink(page, 'Payment card').click();
  await page.getByRole('radio', { name: /7702/ }).click();
  await page.keyboard.press('Escape');
  await button(page, /Buy now/).click();
  await expect(page.getByText(/Thanks for your order Hannah/)).toBeVisible();
  await expect(page.getByText('Hannah Birch, The Old Dairy')).toBeVisible();
  await expect(page.getByText('Visa Debit ending 7702')).toBeVisible();

  const offers = page.getByRole('switch', { name: /Offers/ });
  await offers.click();
  await expect(offers).toBeChecked();
});

import type { Page } from '@playwright/test';
import { demoCustomer, expect, signIn, test } from './shop.ts';
import { appOrigin } from './web_build.ts';

const addRequest = { method: 'POST', path: 'customer/address/add' };
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('adds an address only once when the response is lost', async ({ page, shop }) => {
  await signIn(page, { ...demoCustomer, email: 'import66002@example.com' });
  await expect(page.getByRole('tab', { name: 'Basket' })).toBeVisible();
  await page.goto(`${appOrigin}/account/addresses`);
  await button(page, 'Add a new address').click();
  await page.getByLabel('Addressee').fill('Jo Marsh');
  await page.getByLabel('Line 1').fill('1 Canal Row');
  await page.getByLabel('City').fill('Bath');
  await page.getByLabel('Postcode').fill('BA1 1AA');
  // Escape removes the focus from the text field. It must not close the page, or the typed address would be lost.
  await page.keyboard.press('Escape');
  const save = button(page, 'Add a new address').last();
  await save.click();
  await expect(page.getByText('Please choose a country').last()).toBeVisible();
  await page.getByRole('combobox', { name: /^Country/ }).press('Enter');
  const option = (name: string) => page.getByRole('option', { name });
  await expect(option('Ireland')).toBeFocused();
  await option('Ireland').press('End');
  await expect(option('United Kingdom')).toBeFocused();
  await option('United Kingdom').press('i');
  await option('Ireland').press('Enter');
  const country = page.getByRole('combobox', { name: 'Country, Ireland' });
  await expect(country).toBeFocused();
  await country.dblclick();
  await expect(option('Ireland')).toBeFocused();
  await page.mouse.click(2, 2);
  await expect(country).toBeFocused();

  await shop.fault({ ...addRequest, fault: 'lost' });
  await save.dblclick();
  await expect(page.getByText('Address has been added')).toBeVisible();
  await expect(page.getByText('1 Canal Row, Bath, Avon, BA1 1AA, Ireland')).toHaveCount(1);
  expect(await shop.countCalls(addRequest.method, addRequest.path)).toBe(1);
});

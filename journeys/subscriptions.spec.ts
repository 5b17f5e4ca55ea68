import type { Page } from '@playwright/test';
import { demoCustomer, expect, openSettings, openSubscriptions, signIn, test } from './shop.ts';
import { appOrigin } from './web_build.ts';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const hamish = { ...demoCustomer, email: 'hamish.rennie@example.com' };

test('keeps the new size, mix and date of a customer’s cases after a reload', async ({ page }) => {
  await signIn(page, hamish);
  await openSubscriptions(page, 'Hamish');
  const row = button(page, /^Wine Cellaro/);
  await row.click();
  await page.getByRole('combobox', { name: /^Case size/ }).click();
  await page.getByRole('option', { name: '12 bottles' }).click();
  await button(page, 'Save changes').click();

  // The larger case needs three more bottles than the customer has chosen so far.
  const sheet = page.getByRole('dialog');
  const save = sheet.getByRole('button', { name: 'Save changes' });
  for (let missing = 3; missing > 0; missing--) {
    await expect(save).toBeDisabled();
    await sheet.getByRole('button', { name: /^One more Big Red/ }).click();
  }
  await save.click();
  await expect(row).toContainText('12 bottles');

  await button(page, 'Postpone case').click();
  await sheet.getByRole('combobox').click();
  const day = page.getByRole('option').last();
  const date = (await day.textContent())!;
  await day.click();
  await save.dblclick();
  await expect(sheet).toHaveCount(0);
  const due = page.getByText(`Next case: due c. ${date}`);
  await expect(due).toBeVisible();
  await expect(button(page, 'Skip case')).toHaveCount(0);

  await page.reload();
  await openSubscriptions(page, 'Hamish');
  await expect(row).toContainText('12 bottles');
  await row.click();
  await expect(due).toBeVisible();
  await button(page, 'Choose your own split').click();
  await expect(sheet.getByRole('button', { name: 'One more Big Red, now 3' })).toBeVisible();
});

test('shows the new free bottle on the home tab after the customer has swapped it in the case', async ({
  page,
}) => {
  await signIn(page, hamish);
  const card = page.getByRole('heading', { name: /^You have a free bottle of/ });
  const before = (await card.textContent())!;
  await button(page, 'View case').first().click();
  // The first "Swap" link belongs to the free bottle.
  await page.getByRole('link', { name: /^Swap/ }).first().click();
  const sheet = page.getByRole('dialog');
  await expect(button(page, "Looks great - I'll stick")).toBeVisible();
  await sheet.getByText('Free', { exact: true }).first().hover({ force: true });
  await page.mouse.wheel(300, 0);
  await sheet.getByRole('button', { name: 'Swap' }).dblclick();
  await expect(sheet).toHaveCount(0);
  await button(page, 'Back').click();
  await expect(card).not.toHaveText(before);
});

test('shows the existing subscription instead of the sign-up when a subscriber follows a link to the sign-up', async ({
  page,
}) => {
  await page.goto(`${appOrigin}/wine-cellaro`);
  await signIn(page, { ...demoCustomer, email: 'ravi.chandrasekaran@example.com' });
  await button(page, 'View subscription').click();
  await page.getByRole('link', { name: 'Edit address' }).click();
  await expect(page.getByRole('heading', { name: 'Update delivery address' })).toBeVisible();
  await button(page, 'Close').click();
  await page.getByText("What's in the box?").click();
  await expect(page.getByRole('heading', { name: 'In the case' })).toBeVisible();
  // Double-tap "Back". The second tap hits the "Back" button of the page below, which must stay open.
  await button(page, 'Back').last().dblclick();
  await page.waitForTimeout(500);
  await expect(page.getByRole('heading', { name: 'Subscription details' })).toBeVisible();
});

test('removes a card, and moves its three subscriptions to another card', async ({
  page,
  shop,
}) => {
  await signIn(page, hamish);
  await openSettings(page, 'Hamish');
  await page.getByText('My cards').first().click();
  await page.getByRole('button', { name: /6021/ }).click();
  await button(page, 'Remove').click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByText('Wine Cellaro', { exact: true })).toBeVisible();
  await button(page, 'Update subscription and delete').dblclick();
  await expect(page.getByText('Card has been removed')).toBeVisible();
  await expect(sheet).toHaveCount(0);
  await expect(page.getByText(/6021/)).toHaveCount(0);
  expect(await shop.countCalls('PUT', 'account/subscriptions/cards.json')).toBe(1);
});

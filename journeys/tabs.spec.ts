import { demoCustomer, expect, openProfile, openSettings, signIn, test } from './shop.ts';

const newPassword = 'Garnacha8?';

test.beforeEach(async ({ page }) => {
  await signIn(page);
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
});

test('keeps the content of a tab while other tabs are open, and accepts a changed password at the next sign-in', async ({
  page,
}) => {
  const tab = (name: string) => page.getByRole('tab', { name });
  await tab('Search').click();
  await page.getByPlaceholder(/Search by grape/).fill('old vine gar');

  await openProfile(page, 'Emma', 'My wines');
  for (const name of ['Scan', 'Basket', 'Home', 'Search']) await tab(name).click();
  await expect(page.getByPlaceholder(/Search by grape/)).toHaveValue('old vine gar');

  await tab('Emma').click();
  await expect(page.getByRole('button', { name: 'Order history' })).toBeInViewport();

  await openSettings(page, 'Emma');
  await page.getByRole('button', { name: 'Change password' }).click();
  await page.getByPlaceholder('Enter password').first().fill(demoCustomer.password);
  await page.getByPlaceholder('Enter password').nth(1).fill(newPassword);
  await page.getByPlaceholder('Confirm new password').fill('Garnacha8!');
  await page.getByRole('button', { name: 'Update password' }).click();
  await expect(page.getByText('Passwords do not match')).toBeVisible();
  await page.getByPlaceholder('Confirm new password').fill(newPassword);
  await page.getByRole('button', { name: 'Update password' }).click();
  await expect(page.getByText('Your password has been updated')).toBeVisible();

  await page.getByRole('button', { name: 'Log out' }).click();
  await signIn(page, { ...demoCustomer, password: newPassword });
  await expect(tab('Home')).toBeVisible();
});

test('does not move the focus into hidden tabs when the customer presses the Tab key', async ({
  page,
}) => {
  await page.getByRole('tab', { name: 'Emma' }).click();
  for (let stop = 0; stop < 8; stop++) {
    await page.keyboard.press('Tab');
    await expect(page.locator('[aria-hidden="true"] :focus')).toHaveCount(0);
  }
});

test('completes a password change when the session expires and the customer signs in again', async ({
  page,
  shop,
}) => {
  await openSettings(page, 'Emma');
  await page.getByRole('button', { name: 'Change password' }).click();
  await page.getByPlaceholder('Enter password').first().fill(demoCustomer.password);
  await page.getByPlaceholder('Enter password').nth(1).fill(newPassword);
  await page.getByPlaceholder('Confirm new password').fill(newPassword);
  // Expire the session only after the form is filled in. Otherwise, a request that is still in flight could get a 401,
  // and the app would close the form.
  await shop.expireSessions();
  await page.getByRole('button', { name: 'Update password' }).click();

  await expect(page.getByPlaceholder('Email')).toHaveValue(demoCustomer.email);
  await expect(page.getByText('Could not update password at this time')).toBeHidden();
  await page.getByPlaceholder('Password', { exact: true }).fill(demoCustomer.password);
  await page.getByRole('button', { name: 'Login' }).click();
  await expect(page.getByText('Your password has been updated')).toBeVisible();
});

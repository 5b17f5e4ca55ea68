import { demoCustomer, expect, logOut, signIn, test } from './shop.ts';
import { appOrigin } from './web_build.ts';

test('keeps the customer signed in after a reload, until they log out', async ({ page }) => {
  await signIn(page);
  await expect(page.getByRole('group', { name: 'Offers', exact: true })).toBeVisible();

  await page.reload();
  await expect(page.getByRole('group', { name: 'Offers', exact: true })).toBeVisible();

  await logOut(page, 'Emma');
  await expect(page.getByText('Good to see you!')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Good to see you!')).toBeVisible();
  await expect(page.getByPlaceholder('Email')).toHaveValue('');

  await signIn(page, { ...demoCustomer, email: 'isla.moncrieff@example.com' });
  await expect(page.getByRole('tab', { name: 'Isla' })).toBeVisible();
});

test('hides the account when the browser goes back after a logout', async ({ page }) => {
  await signIn(page);
  await expect(page.getByRole('group', { name: 'Offers', exact: true })).toBeVisible();
  await page.goto(`${appOrigin}/?from=mail`);
  await logOut(page, 'Emma');
  await expect(page.getByText('Good to see you!')).toBeVisible();
  await page.evaluate(() => history.back());
  await page.waitForURL(`${appOrigin}/`, { waitUntil: 'commit' });
  await expect(page.getByText('Good to see you!')).toBeVisible();
});

const failures = [
  { name: 'maintenance', rule: { fault: 'status', value: 503 }, text: /undergoing maintenance/ },
  { name: 'no connection', rule: { fault: 'drop' }, text: /check your connection/ },
  {
    name: 'a reply that is no JSON',
    rule: { fault: 'text', value: '<html>' },
    text: /network error/,
  },
] as const;

for (const { name, rule, text } of failures) {
  test(`shows an error for ${name} at the sign-in, and signs in at the next attempt`, async ({
    page,
    shop,
  }) => {
    await shop.fault({ method: 'POST', path: 'login', ...rule });
    await signIn(page);
    await expect(page.getByText(text)).toBeVisible();
    await page.getByRole('button', { name: 'Ok' }).click();

    await expect(page.getByPlaceholder('Email')).toHaveValue(demoCustomer.email);
    await page.getByRole('button', { name: 'Log in', exact: true }).click();
    await expect(page.getByRole('group', { name: 'Offers', exact: true })).toBeVisible();
  });
}

test('shows an error for a sign-in with empty fields or a wrong password', async ({ page }) => {
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await expect(page.getByText('Please enter your email address and password.')).toBeVisible();
  await page.getByRole('button', { name: 'Ok' }).click();

  await signIn(page, { ...demoCustomer, password: 'wrong' });
  await expect(page.getByText('Whoops!')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Retry' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Ok' }).click();

  await page.getByPlaceholder('Password').press('Enter');
  await page.getByRole('button', { name: 'Ok' }).press('Enter');
  await expect(page.getByPlaceholder('Password')).toBeFocused();
});

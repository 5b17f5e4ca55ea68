import { demoCustomer, expect, openSettings, signIn, test } from './shop.ts';

const email = 'emily.harding@example.com';

test('accepts only the new email address at the sign-in after the customer has changed it', async ({
  page,
}) => {
  await signIn(page);
  await openSettings(page, 'Emma');
  await page.getByRole('button', { name: 'My details' }).click();
  const save = page.getByRole('button', { name: 'Save changes' });
  const changeEmail = async (address: string) => {
    await page.getByLabel('Enter new email').fill(address);
    await page.getByLabel('Confirm new email').fill(address);
    await save.click();
  };
  await page.getByLabel('First name').fill('Emily');
  await changeEmail('daniel.okafor@example.com');
  await expect(page.getByText('That email address belongs to another account.')).toBeVisible();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByLabel('First name')).toHaveValue('Emily');

  await changeEmail(email);
  await expect(page.getByText('Your details have been updated.')).toBeVisible();
  await expect(page.getByText(`You are signed in as ${email}`)).toBeVisible();
  await page.getByRole('button', { name: 'Log out' }).click();

  await signIn(page);
  await expect(page.getByText(/email address and password don’t match/)).toBeVisible();
  await page.getByRole('button', { name: 'Ok' }).click();
  await signIn(page, { ...demoCustomer, email });
  await expect(page.getByRole('tab', { name: 'Emily' })).toBeVisible();
});

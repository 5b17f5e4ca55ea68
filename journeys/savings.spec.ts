import { demoCustomer, expect, openSettings, signIn, test } from './shop.ts';

const margaret = { ...demoCustomer, email: 'margaret.pell@example.com' };
const saveRequest = { method: 'POST', path: 'account/sorvin/payments.json' };

test('changes a member’s savings even if the response is lost, and shows the unchanged savings after a refusal', async ({
  page,
  shop,
}) => {
  test.slow();
  const choose = async (field: RegExp, option: string) => {
    await page.getByRole('combobox', { name: field }).click();
    await page.getByRole('option', { name: option, exact: true }).click();
  };
  const update = page.getByRole('button', { name: 'Update' });
  await signIn(page, margaret);
  await openSettings(page, 'Margaret');
  await page.getByRole('button', { name: 'My Sorvin account' }).click();
  await expect(page.getByText(/You currently save £45 on the 31st day/)).toBeVisible();

  await shop.fault({ ...saveRequest, fault: 'lost' });
  await choose(/^Payment day/, 'Paid on the 5th');
  await choose(/^Payment day/, 'Paid on the 31st');
  await choose(/^Monthly amount/, '£100 per month');
  await update.click();
  await expect(page.getByText(/You currently save £100 on the 31st day/)).toBeVisible();
  await expect(page.getByText('Your payment instructions have been updated')).toBeVisible();
  await expect(update).toBeDisabled();

  await shop.fault({ ...saveRequest, fault: 'drop' });
  await choose(/^Payment day/, 'Paid on the 5th');
  await update.click();
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page.getByText(/You currently save £100 on the 5th day/)).toBeVisible();

  await choose(/^Monthly amount/, '£600 per month');
  await update.click();
  await expect(page.getByText('You can save up to £500 a month.')).toBeVisible();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByText(/You currently save £100 on the 5th day/)).toBeVisible();
  await expect(page.getByRole('combobox', { name: /£600 per month$/ })).toBeVisible();
});

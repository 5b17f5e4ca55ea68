import { demoCustomer, expect, openSubscriptions, signIn, test } from './shop.ts';

test('reserves a sold-out wine with a new address and card, and only once when the response is lost', async ({
  page,
  shop,
}) => {
  test.slow();
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
  await signIn(page, { ...demoCustomer, email: 'daniel.okafor@example.com' });
  await page.getByRole('tab', { name: 'Search' }).click();
  const field = page.getByPlaceholder('Search by grape, country...').last();
  await field.fill('claim 49');
  await field.press('Enter');
  await button('Reserve').dblclick();

  await page.getByLabel('Addressee').fill('Daniel Okafor');
  await page.getByLabel('Line 1').fill('1 Canal Row');
  await page.getByLabel('City').fill('Bath');
  await page.getByLabel('Postcode').fill('BA1 1AA');
  await button('Add a new address').click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Add this card' }).click();
  await expect(page.getByText('Your card was successfully added')).toBeVisible();

  await shop.fault({ method: 'POST', path: 'customer/subscriptions', fault: 'lost' });
  await button('Sounds great').dblclick();
  await expect(page.getByText(/^Smart move Daniel\./)).toBeVisible();
  await button('Got it, thanks').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Reserve' })).toHaveCount(0);

  await openSubscriptions(page, 'Daniel');
  await expect(page.getByText('6 bottles | Every vintage')).toHaveCount(1);
  expect(await shop.countCalls('POST', 'customer/subscriptions')).toBe(1);
});

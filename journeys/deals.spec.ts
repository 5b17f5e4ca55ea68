import { expect, findOffer, signIn, test } from './shop.ts';

const bidPath = 'pitch/bidCurrent';

test('places one bid when the response is lost, and shows it in the order history', async ({
  page,
  shop,
}) => {
  test.slow();
  await shop.fault({ method: 'POST', path: bidPath, fault: 'lost' });
  await signIn(page);
  await (await findOffer(page, 'Grab it now')).click();
  await page.getByRole('button', { name: 'Bid', exact: true }).click();
  await expect(page.getByText('Please confirm your bid of £94.50')).toBeVisible();
  await page.getByRole('button', { name: 'Confirm bid' }).dblclick();

  await expect(page.getByRole('button', { name: 'Bid received! Place another?' })).toBeVisible();
  await page.getByText('You have bid on this').click();
  const bids = page.getByRole('button', { name: /Corner Plot Dozen #.*£94.50/ });
  await expect(bids).toHaveCount(1);
  expect(await shop.countCalls('POST', bidPath)).toBe(1);

  await bids.click();
  await expect(page.getByRole('heading', { name: /Corner Plot Dozen/ })).toBeVisible();
  await expect(page.getByRole('timer')).toBeVisible();
});

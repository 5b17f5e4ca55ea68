import type { Page } from '@playwright/test';
import { sharedPassword } from '../local_backend/shop/seed/customer.ts';
import { expect, openSubscriptions, signIn, test } from './shop.ts';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('from the profile to a case on its way, and back to where the list was', async ({ page }) => {
  await signIn(page);
  await openSubscriptions(page, 'Emma');
  await expect(page.getByRole('heading', { name: 'My subscriptions' })).toBeVisible();

  const reservation = page.getByRole('button', { name: /^View .*Three Aunts Primitivo/ });
  await reservation.scrollIntoViewIfNeeded();
  const place = await reservation.boundingBox();
  await reservation.click();
  await expect(page.getByText('Track my wine')).toBeVisible();
  await expect(page.getByText('14 Larkfield Buildings')).toBeVisible();

  await page.getByRole('link', { name: 'Edit address' }).click();
  await expect(page.getByRole('heading', { name: 'Update delivery address' })).toBeVisible();
  await button(page, 'Close').click();
  await page.getByText('Track my wine').click();
  const parcel = page.frameLocator('iframe').getByRole('heading', { name: 'Your parcel' });
  await expect(parcel).toBeVisible();
  // The second tap hits the button of the page below, which stays.
  await button(page, 'Back').dblclick();
  await expect(parcel).toHaveCount(0);
  await page.waitForTimeout(500);
  await button(page, 'Back').click();
  await expect(reservation).toBeInViewport();
  expect(await reservation.boundingBox()).toEqual(place);
});

test('whoever has no subscription sees what there is', async ({ page }) => {
  await signIn(page, { email: 'daniel.okafor@example.com', password: sharedPassword });
  await openSubscriptions(page, 'Daniel');
  const offers = page.getByRole('button', { name: /^Learn more about/ });
  await expect(offers).toHaveCount(4);
  await expect(offers.last()).not.toBeInViewport();
  await offers.last().focus();
  await expect(offers.last()).toBeInViewport();
});

import type { Page } from '@playwright/test';
import { expect, goBack, openProfile, signIn, test } from './shop.ts';

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true');

const group = 'Left-Handed Pourers';

test('updates the search results, the group page and the list of groups when the customer joins or leaves a group', async ({
  page,
  shop,
}) => {
  test.slow();
  await signIn(page);
  await page.getByRole('tab', { name: 'Search' }).click();
  const field = page.getByPlaceholder('Search by grape, country...').last();
  await field.fill('left-handed');
  await field.press('Enter');
  await shop.fault({ method: 'GET', path: 'groups/left-handed-pourers/join', fault: 'lost' });
  await button(page, `Join ${group}`).dblclick();
  await expect(button(page, `Leave ${group}`)).toBeVisible();
  await expect(page.getByText('Members 30')).toBeVisible();
  expect(await shop.countCalls('GET', 'groups/left-handed-pourers/leave')).toBe(0);

  await openProfile(page, 'Emma', 'Community');
  await page.getByText('My groups').click();
  await button(page, group).click();
  await button(page, 'Post a comment').click();
  await page.getByPlaceholder('Write your comment').fill('Hello from the other hand!');
  await button(page, 'Post').click();
  await expect(page.getByText('Hello from the other hand!')).toBeVisible();

  await button(page, `Leave ${group}`).click();
  await expect(button(page, 'Post a comment')).toHaveCount(0);
  await goBack(page);
  await expect(button(page, 'Bath Corkscrews')).toBeVisible();
  await expect(button(page, group)).toHaveCount(0);
  await goBack(page);
  await page.getByRole('tab', { name: 'Search' }).click();
  await expect(button(page, `Join ${group}`)).toBeVisible();
});

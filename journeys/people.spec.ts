import type { Page } from '@playwright/test';
import { expect, goBack, openProfile, signIn, test } from './shop.ts';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const link = (page: Page, name: string) => page.getByRole('link', { name, exact: true });

test('reports and unfollows the author of a post, then follows another customer from the author’s wall', async ({
  page,
  shop,
}) => {
  test.slow();
  await signIn(page);
  await openProfile(page, 'Emma', 'Community');
  await link(page, 'Margaret Pell').first().click();
  await expect(button(page, 'Following Margaret')).toBeVisible();
  await button(page, 'More').first().click();
  await button(page, 'Report this user').click();
  await button(page, 'They are rude or threatening').click();
  await button(page, 'Unfollow').click();
  await expect(button(page, 'Follow Margaret')).toBeVisible();
  expect(await shop.countCalls('POST', 'customer/report-customer')).toBe(1);

  // Priya is another customer, who has written on this wall.
  await link(page, 'Priya Nair').click();
  await button(page, 'Follow Priya').click();
  await expect(button(page, 'Following Priya')).toBeVisible();
  await expect(page.getByText('1Follower')).toBeVisible();
  await button(page, 'Back').click();
  await expect(link(page, 'Priya Nair')).toBeInViewport();
  await link(page, 'Priya Nair').click();
  await expect(button(page, 'Following Priya')).toBeVisible();
  await expect(page.getByText('1Follower')).toBeVisible();
});

test('returns to the same post at the same position after the customer has opened several profiles in a row', async ({
  page,
}) => {
  test.slow();
  await signIn(page);
  await openProfile(page, 'Emma', 'Community');
  await link(page, 'Margaret Pell').first().click();
  const profile = page.locator('[role=main]', { hasText: "Margaret's wall" });
  const post = profile.getByText('Happy birthday, Margaret!');
  // Scroll to the wall, which only loads once it is near the screen.
  await page.mouse.move(195, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 400);
    await expect(post).toBeInViewport({ timeout: 300 });
  }).toPass();
  const replies = post.locator('xpath=following::button[normalize-space()="1 reply"]').first();
  await replies.press('Enter');
  await expect(page.getByPlaceholder('Write your reply...')).toBeVisible();
  const boxBefore = await post.boundingBox();

  await link(page, 'Priya Nair').last().click();
  await expect(button(page, 'Follow Priya')).toBeVisible();
  const priya = page.locator('[role=main]', { has: button(page, 'Follow Priya') });
  await priya.getByRole('link', { name: 'Emma Harding' }).first().click();
  await goBack(page);
  await goBack(page);
  await goBack(page);
  await expect(replies).toBeFocused();
  expect(await post.boundingBox()).toEqual(boxBefore);
});

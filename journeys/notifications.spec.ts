import { expect, openProfile, signIn, test } from './shop.ts';

test('opens the profile of a new follower from a notification, and marks the notification as read', async ({
  page,
}) => {
  test.slow();
  await signIn(page);
  await openProfile(page, 'Emma', 'Community');
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await button('View notifications, 4 new').click();
  await button(/^New. Ravi Chandrasekaran follows you/).click();
  await button('Follow Ravi').click();
  await expect(button('Following Ravi')).toBeVisible();
  await button('Back').click();
  await expect(button(/^Ravi Chandrasekaran follows you/)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button('View notifications, 3 new')).toBeVisible();
});

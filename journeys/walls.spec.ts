import type { Page } from '@playwright/test';
import { expect, openProfile, signIn, test } from './shop.ts';

const photo = 'consumer_app/images/find_friends.png';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

test.beforeEach(async ({ page }) => {
  test.slow();
  await signIn(page);
  await openProfile(page, 'Emma', 'Community');
});

test('creates a post with a photo only once when the response is lost', async ({ page, shop }) => {
  const text = 'Found a half bottle behind the flour!';
  await button(page, 'Filter').click();
  await page.getByText('Posts by me').click();
  await button(page, 'Post a message to my wall').click();
  await page.getByPlaceholder('Write your comment').fill(text);
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add a photo').click();
  await (await chooser).setFiles(photo);
  await expect(button(page, 'Add another photo, 1 so far')).toBeVisible();

  const path = 'wall/customer/emma-harding/post-comment';
  await shop.fault({ method: 'POST', path, fault: 'lost' });
  await button(page, 'Post').click();
  await expect(page.getByText('Comment posted')).toBeVisible();
  await expect(page.getByText(text)).toHaveCount(1);
  // The page must not scroll after posting: the new post appears at the top of the wall, below this button.
  await expect(button(page, 'Post a message to my wall')).toBeInViewport();
  expect(await shop.countCalls('POST', path)).toBe(1);

  await button(page, 'Photo 1 of 1').first().click();
  await expect(page.getByText('1 of 1')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText(text)).toBeVisible();
});

test("keeps the draft of a reply when the page is closed, and doesn't start the post's film while there is a draft", async ({
  page,
}) => {
  await page.getByRole('link', { name: 'See more' }).first().click();
  await expect(page.getByText('You are good people.')).toBeVisible();
  await button(page, 'Back').click();

  const film = page.locator('video');
  const isPaused = () => film.evaluate((video: HTMLVideoElement) => video.paused);
  await button(page, 'Play the film').click();
  await expect.poll(isPaused).toBe(false);
  const field = page.getByPlaceholder('Write your reply...');
  await field.fill('I want that dog.');
  await button(page, 'Back').click();
  await expect(film).toHaveCount(0);

  await button(page, 'Play the film').click();
  await expect(field).toHaveValue('I want that dog.');
  // The page of a post doesn't start the post's film if there is a draft of a reply.
  expect(await isPaused()).toBe(true);
  await button(page, 'Post').click();
  await expect(page.getByText('Reply posted')).toBeVisible();
  await expect(page.getByText('I want that dog.')).toBeInViewport();
  await expect(field).toHaveValue('');
});

test('deletes a reply, and updates the number of replies on the wall', async ({ page }) => {
  await button(page, '3 replies').click();
  const reply = page.getByText('I can smell it from here.');
  await expect(reply).toBeVisible();
  // The first "More" button belongs to the post itself.
  await button(page, 'More').nth(1).click();
  await button(page, 'Delete').click();
  await expect(page.getByText('Delete this post?')).toBeVisible();
  await button(page, 'Delete').click();
  await expect(page.getByText('Post deleted')).toBeVisible();
  await expect(reply).toHaveCount(0);
  await button(page, 'Back').click();
  await expect(button(page, '2 replies')).toBeVisible();
});

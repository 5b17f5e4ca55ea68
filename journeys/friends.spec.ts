import type { Locator, Page } from '@playwright/test';
import { expect, goBack, openProfile, signIn, test } from './shop.ts';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const invitePath = 'buddy/inviteFriends/email';

/** Scrolls until the row is visible. Only rows near the screen are rendered. */
async function scrollTo(page: Page, row: Locator, step = 400): Promise<void> {
  await page.mouse.move(200, 400);
  await expect(async () => {
    if (!(await row.isVisible())) await page.mouse.wheel(0, step);
    await expect(row).toBeVisible({ timeout: 300 });
  }).toPass();
}

test('follows a contact who is a customer, and invites another contact only once when the response is lost', async ({
  page,
  shop,
}) => {
  test.slow();
  await signIn(page);
  await openProfile(page, 'Emma', 'Community');
  await page.getByRole('link', { name: 'My friends' }).click();
  await page.getByRole('link', { name: 'Find friends on Tavir' }).click();
  expect(await shop.countCalls('POST', 'buddy/findFriends/email')).toBe(0);
  await button(page, 'Search contacts').click();

  await button(page, 'Follow Agnes Abernethy').click();
  await expect(button(page, 'Unfollow Agnes Abernethy')).toBeVisible();

  const inviteButton = button(page, 'Invite Abena Mensah');
  await scrollTo(page, inviteButton);
  await shop.fault({ method: 'POST', path: invitePath, fault: 'lost' });
  await inviteButton.click();
  await expect(page.getByText('We could not reach our servers')).toBeVisible();
  await expect(button(page, 'Retry')).toHaveCount(0);
  await page.getByRole('dialog').getByRole('button').click();
  await page.getByRole('button', { name: /tap to refresh/ }).click();
  // Scroll to the top of the refreshed list, then down again: the contacts further down must still appear.
  await scrollTo(page, button(page, 'Unfollow Agnes Abernethy'), -4000);
  await scrollTo(page, button(page, 'Invite Alasdair Crewe'));
  await expect(inviteButton).toHaveCount(0);
  expect(await shop.countCalls('POST', invitePath)).toBe(1);

  // Go back to the list of friends. It must also show that the customer now follows this contact.
  await goBack(page);
  await goBack(page);
  await page.getByRole('combobox').click();
  await page.getByText('People who follow me').click();
  await expect(button(page, 'Unfollow Agnes Abernethy')).toBeVisible();
});

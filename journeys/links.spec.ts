import type { Page } from '@playwright/test';
import { demoCustomer, expect, logOut, signIn, test } from './shop.ts';
import { appOrigin } from './web_build.ts';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const wine = (page: Page) => page.getByRole('heading', { name: /Marisol Vega Old Bush Garnacha/ });

const winePath = `${appOrigin}/wines/marisol-vega-garnacha-2023`;

/** A sign-in makes the whole app before it follows a link, which takes its time on a busy machine. */
const afterSignIn = { timeout: 15_000 };

test('a link waits for the sign-in, and is followed once', async ({ page }) => {
  test.slow();
  await page.goto(winePath);
  await page.reload();
  await signIn(page);
  await expect(wine(page)).toBeVisible(afterSignIn);

  await button(page, 'Back').click();
  // A second tap that comes at once would still belong to the first.
  await page.waitForTimeout(500);
  await logOut(page, 'Emma');
  await signIn(page);
  await expect(tab(page, 'Home')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Brand new wines' })).toBeVisible();
  await expect(wine(page)).toHaveCount(0);
  // A reload must not follow it again.
  await expect(page).toHaveURL(`${appOrigin}/`);
});

test('a link leads to its page when the session turns out to have ended', async ({
  page,
  shop,
}) => {
  await signIn(page);
  await expect(tab(page, 'Home')).toBeVisible();
  await shop.expireSessions();
  await page.goto(winePath);
  // The app asks once more before it takes the session for ended.
  await expect(page.getByText('Good to see you!')).toBeVisible({ timeout: 15_000 });
  await signIn(page);
  await expect(wine(page)).toBeVisible(afterSignIn);
});

test('a link opens a tab of the profile, and nothing else there', async ({ page, shop }) => {
  await page.goto(`${appOrigin}/content/wine-profile/account-profile`);
  await signIn(page);
  await expect(page.getByRole('heading', { name: 'Future deliveries' })).toBeVisible(afterSignIn);
  await expect(tab(page, 'Subscriptions')).toHaveAttribute('aria-selected', 'true');
  expect(await shop.countCalls('GET', 'newwall/customer/emma-harding')).toBe(0);
  await tab(page, 'Community').click();
  await expect(page.getByRole('heading', { name: 'My wall' })).toBeVisible();
});

test('a link opens a filtered search', async ({ page }) => {
  await page.goto(`${appOrigin}/search?filterWineStyle=Rose`);
  await signIn(page);
  const rose = page.getByRole('button', { name: 'Armand Delestrac Grenache Rosé' });
  await expect(rose).toBeVisible(afterSignIn);
  await expect(page.getByRole('button', { name: /Tempranillo/ })).toHaveCount(0);
});

test('what only the website has opens inside the app, and its wines go into the same basket', async ({
  page,
  shop,
}) => {
  await page.goto(`${appOrigin}/help`);
  await signIn(page);
  const website = page.frameLocator('iframe');
  await expect(website.getByRole('heading', { name: 'Help & FAQs' })).toBeVisible(afterSignIn);

  await shop.fault({ method: 'GET', path: 'offers', fault: 'drop' });
  await website.getByRole('link', { name: 'Offers' }).click();
  await expect(website.getByRole('link', { name: 'Offers' })).toHaveCount(0);
  await button(page, 'Reload').click();
  await website.getByRole('link', { name: 'Add to basket' }).first().click();
  await expect(page.getByText('Product added to basket!')).toBeVisible();
  await button(page, 'Previous page').click();
  await expect(website.getByRole('heading', { name: 'Help & FAQs' })).toBeVisible();
  await expect(button(page, 'Previous page')).toBeDisabled();

  await button(page, 'Back').click();
  await expect(tab(page, 'Basket')).toContainText('1');
});

/** Nobody has put together a case for him, which would stand before the promotions. */
const daniel = { ...demoCustomer, email: 'daniel.okafor@example.com' };

test('a promotion leads to its page, and a case from there into the basket', async ({ page }) => {
  await signIn(page, daniel);
  await button(page, 'See the reds').click();
  await expect(page.getByRole('heading', { name: /^Reds for the first cold/ })).toBeVisible();
  await button(page, 'Twelve Reds for Long Evenings').click();
  await expect(page.getByRole('heading', { name: 'Meet the wines in the case...' })).toBeVisible();
  await button(page, 'Add').click();
  await button(page, 'View basket').click();
  await expect(page.getByRole('listitem', { name: /Twelve Reds/ })).toBeVisible();
});

test('promotions show whole while a request hangs, also where there were none before', async ({
  page,
  shop,
}) => {
  await shop.chooseDeal('none');
  const content = /content\/assortment/;
  await page.route(content, (route) => route.fulfill({ status: 404 }));
  await signIn(page, daniel);
  await expect(page.getByRole('heading', { name: 'Brand new wines' })).toBeVisible();
  await page.unroute(content);
  await page.route(/app-home-web-banner/, () => {});
  await page.reload();
  await expect(button(page, 'See the reds')).toBeInViewport({ ratio: 1, timeout: 10_000 });
});

test('promotions that come late do not move the wines', async ({ page, shop }) => {
  await signIn(page);
  const wines = page.getByRole('heading', { name: 'Brand new wines' });
  const placeOfWines = async () => (await wines.boundingBox())?.y;
  await expect(button(page, 'Look inside')).toBeVisible();
  await expect(button(page, 'Visit hub')).toBeVisible();
  const place = await placeOfWines();

  const late = { fault: 'slow', value: 1500, times: 20 } as const;
  await shop.fault({ method: 'GET', path: 'content/assortment', ...late });
  await page.reload();
  await expect(wines).toBeVisible();
  await expect(button(page, 'Visit hub')).toHaveCount(0);
  expect(await placeOfWines()).toBe(place);
  await expect(button(page, 'Look inside')).toBeVisible();
  expect(await placeOfWines()).toBe(place);
});

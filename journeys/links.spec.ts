import type { Page } from '@playwright/test';
import { demoCustomer, expect, logOut, signIn, test } from './shop.ts';
import { appOrigin } from './web_build.ts';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const wine = (page: Page) => page.getByRole('heading', { name: /Marisol Vega Old Bush Garnacha/ });

const winePath = `${appOrigin}/wines/marisol-vega-garnacha-2023`;

test('follows a link after the sign-in, but not again after the next sign-in', async ({ page }) => {
  test.slow();
  await page.goto(winePath);
  await page.reload();
  await signIn(page);
  await expect(wine(page)).toBeVisible();

  await button(page, 'Back').click();
  // Wait, or the app would ignore the next tap as the second half of a double tap.
  await page.waitForTimeout(500);
  await logOut(page, 'Emma');
  await signIn(page);
  await expect(tab(page, 'Home')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Brand new wines' })).toBeVisible();
  await expect(wine(page)).toHaveCount(0);
  // The link is no longer in the URL, so a reload can't follow it again.
  await expect(page).toHaveURL(`${appOrigin}/`);
});

test('follows a link once the customer has signed in again after the session expired', async ({
  page,
  shop,
}) => {
  await signIn(page);
  await expect(tab(page, 'Home')).toBeVisible();
  await shop.expireSessions();
  await page.goto(winePath);
  // The sign-in page opens with a delay: the app first resends the request that the back end has refused.
  await expect(page.getByText('Good to see you!')).toBeVisible();
  await signIn(page);
  await expect(wine(page)).toBeVisible();
});

test('opens a tab of the profile from a link, without loading the Community tab', async ({
  page,
  shop,
}) => {
  await page.goto(`${appOrigin}/content/wine-profile/account-profile`);
  await signIn(page);
  await expect(page.getByRole('heading', { name: 'Future deliveries' })).toBeVisible();
  await expect(tab(page, 'Subscriptions')).toHaveAttribute('aria-selected', 'true');
  expect(await shop.countCalls('GET', 'newwall/customer/emma-harding')).toBe(0);
  await tab(page, 'Community').click();
  await expect(page.getByRole('heading', { name: 'My wall' })).toBeVisible();
});

test('opens a filtered search from a link', async ({ page }) => {
  await page.goto(`${appOrigin}/search?filterWineStyle=Rose`);
  await signIn(page);
  const rose = page.getByRole('button', { name: 'Armand Delestrac Grenache Rosé' });
  await expect(rose).toBeVisible();
  await expect(page.getByRole('button', { name: /Tempranillo/ })).toHaveCount(0);
});

test('opens pages of the website inside the app, and adds wines from these pages to the app’s basket', async ({
  page,
  shop,
}) => {
  await page.goto(`${appOrigin}/help`);
  await signIn(page);
  const website = page.frameLocator('iframe');
  await expect(website.getByRole('heading', { name: 'Help & FAQs' })).toBeVisible();

  await shop.fault({ method: 'GET', path: 'offers', fault: 'drop' });
  await website.getByRole('link', { name: 'Offers' }).click();
  await expect(website.getByRole('link', { name: 'Offers' })).toHaveCount(0);
  await button(page, 'Reload').click();
  await website.getByRole('link', { name: 'Add to basket' }).first().click();
  await expect(page.getByText('Product added to basket!')).toBeVisible();
  await button(page, 'Previous page').click();
  await expect(website.getByRole('heading', { name: 'Help & FAQs' })).toBeVisible();
  await expect(button(page, 'Previous page')).toBeDisabled();

  const errors: Error[] = [];
  page.on('pageerror', (error) => errors.push(error));
  await shop.fault({ method: 'GET', path: 'help', times: 1, fault: 'slow', value: 1000 });
  await button(page, 'Reload').click();
  await button(page, 'Reload').click();
  await expect(website.getByRole('heading', { name: 'Help & FAQs' })).toBeVisible();
  expect(errors).toEqual([]);

  await button(page, 'Back').click();
  await expect(tab(page, 'Basket')).toContainText('1');
});

test('keeps the app open when a page of another website tries to replace it', async ({ page }) => {
  const body = '<a href="/prize" target="_top">Win a prize</a>';
  await page.route(/blog\.localhost/, (route) => route.fulfill({ body, contentType: 'text/html' }));
  await page.goto(`${appOrigin}/help`);
  await signIn(page);
  const website = page.frameLocator('iframe');
  const link = website.getByRole('link', { name: 'Offers' });
  await expect(link).toBeVisible();
  await link.evaluate((each) => each.setAttribute('href', 'http://blog.localhost'));
  await link.click();
  await website.getByRole('link', { name: 'Win a prize' }).click();
  await expect(button(page, 'Reload')).toBeVisible();
});

/** Daniel has no subscription. For subscribers, the home tab can show the next case before the promotions. */
const daniel = { ...demoCustomer, email: 'daniel.okafor@example.com' };

test('opens the page of a promotion, and adds a case from there to the basket', async ({
  page,
}) => {
  await signIn(page, daniel);
  await button(page, 'See the reds').click();
  await expect(page.getByRole('heading', { name: /^Reds for the first cold/ })).toBeVisible();
  await button(page, 'Twelve Reds for Long Evenings').click();
  await expect(page.getByRole('heading', { name: 'Meet the wines in the case...' })).toBeVisible();
  await button(page, 'Add').click();
  await button(page, 'View basket').click();
  await expect(page.getByRole('listitem', { name: /Twelve Reds/ })).toBeVisible();
});

test('shows promotions before the banner below them has loaded, even if there were none at the previous launch', async ({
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
  await expect(button(page, 'See the reds')).toBeInViewport({ ratio: 1 });
});

test('prevents a layout shift when promotions load late', async ({ page, shop }) => {
  await signIn(page);
  const wines = page.getByRole('heading', { name: 'Brand new wines' });
  const topOfWines = async () => (await wines.boundingBox())?.y;
  await expect(button(page, 'Look inside')).toBeVisible();
  await expect(button(page, 'Visit hub')).toBeVisible();
  const topBefore = await topOfWines();

  const slowResponses = { fault: 'slow', value: 1500, times: 20 } as const;
  await shop.fault({ method: 'GET', path: 'content/assortment', ...slowResponses });
  await page.reload();
  await expect(wines).toBeVisible();
  await expect(button(page, 'Visit hub')).toHaveCount(0);
  expect(await topOfWines()).toBe(topBefore);
  await expect(button(page, 'Look inside')).toBeVisible();
  expect(await topOfWines()).toBe(topBefore);
});

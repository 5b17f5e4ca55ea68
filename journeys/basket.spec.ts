import type { Page } from '@playwright/test';
import { wineOnShelf } from './shelves.ts';
import { expect, signIn, test } from './shop.ts';

const wine = /Ditch Digger’s Malbec/;
const lineOf = (page: Page, name: RegExp) => page.getByRole('listitem', { name });
const emptyBasket = (page: Page) =>
  page.getByRole('heading', { name: 'Your basket is empty Emma' });
const basketTab = (page: Page) => page.getByRole('tab', { name: 'Basket' });
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });

test.beforeEach(({ page }) => signIn(page));

test('restores a removed wine with its last quantity after "UNDO", and keeps it in the basket after a reload', async ({
  page,
}) => {
  await (await wineOnShelf(page, 'Best sellers', wine)).click();
  await button(page, 'Add').click();
  await expect(page.getByText('x1 item in your basket')).toBeInViewport();
  await button(page, 'View basket').click();

  const line = lineOf(page, wine);
  await expect(line).toContainText('£13.99');
  await button(page, 'Increase quantity').click({ clickCount: 3, delay: 20 });
  await expect(line).toContainText('£55.96');
  await button(page, 'Decrease quantity').click();
  await expect(line).toContainText('£41.97');

  // Removing the wine must show only one "UNDO" button, although the basket is open twice: on this page and in the
  // "Basket" tab.
  await button(page, /Remove.*Malbec/).click();
  await expect(emptyBasket(page)).toBeVisible();
  await button(page, 'UNDO').click();
  await expect(line).toContainText('£41.97');
  await expect(page.getByText('has been removed')).toHaveCount(0);

  await page.reload();
  await expect(basketTab(page)).toContainText('3');
  await basketTab(page).click();
  await expect(line).toContainText('£41.97');
});

test('lets the customer scroll until the message about a removed wine no longer covers the checkout button', async ({
  page,
  shop,
}) => {
  await shop.fillBasket({ 'wine-reservable': 1, 'wine-one-left': 1, 'wine-liked': 1 });
  await page.reload();
  await basketTab(page).click();
  await button(page, /Remove.*Malbec/).click();
  await expect(button(page, 'UNDO')).toBeVisible();
  const boxOf = async (name: string) => (await button(page, name).boundingBox())!;
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    const checkout = await boxOf('Proceed to checkout');
    expect(checkout.y + checkout.height).toBeLessThan((await boxOf('UNDO')).y);
  }).toPass();
});

test('offers a replacement on the page of a sold-out wine, and adds it to the basket', async ({
  page,
}) => {
  // Scrolling to the wine takes long.
  test.slow();
  await (await wineOnShelf(page, 'Best sellers', /Sunday Pinotage/)).click();
  await button(page, /Add to basket, /).click();
  await button(page, 'View basket').click();
  await expect(lineOf(page, /Swallow Barn Cinsault/)).toBeVisible();
});

test('shows the same basket as the back end after each failed change', async ({ page, shop }) => {
  const line = lineOf(page, wine);
  const dismiss = async () => {
    await button(page, /^(Done|Cancel)$/).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };

  await shop.fault({ method: 'POST', path: 'cart/add', fault: 'drop' });
  await (await wineOnShelf(page, 'Best sellers', wine)).click();
  await button(page, 'Add').click();
  await dismiss();
  await button(page, 'Add').click();
  await expect(page.getByText('x1 item in your basket')).toBeInViewport();
  await button(page, 'Back').click();
  await shop.fault({ method: 'GET', path: 'cart/details', fault: 'slow', value: 1500 });
  await basketTab(page).click();
  await expect(line).toContainText('£13.99');

  // With this fault, the back end adds the bottle, but its response is lost.
  await shop.fault({ method: 'POST', path: 'cart/add', fault: 'lost' });
  await button(page, 'Increase quantity').click();
  await dismiss();
  await expect(line).toContainText('£27.98');
  await expect(basketTab(page)).toContainText('2');

  await shop.fault({ method: 'DELETE', path: 'cart/remove', fault: 'status', value: 503 });
  await button(page, /Remove.*Malbec/).click();
  await dismiss();
  await expect(line).toContainText('£27.98');
  await expect(line).toHaveCSS('opacity', '1');

  await button(page, /Remove.*Malbec/).click();
  await shop.fault({ method: 'POST', path: 'cart/add', fault: 'code', value: 299 });
  await button(page, 'UNDO').click();
  await expect(emptyBasket(page)).toBeVisible();
  await expect(basketTab(page)).toContainText('0');

  await shop.fault({ method: 'GET', path: 'cart/details', fault: 'drop' });
  await page.reload();
  await button(page, 'Retry').click();
  await basketTab(page).click();
  await expect(emptyBasket(page)).toBeVisible();
});

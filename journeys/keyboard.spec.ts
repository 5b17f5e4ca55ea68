import type { Locator, Page } from '@playwright/test';
import { demoCustomer, expect, signIn, test } from './shop.ts';

const unreachableFocus = (page: Page) =>
  page.locator('[aria-hidden="true"] :focus, [inert] :focus');

/** True if the focused element is partly outside the window, on the left or the right. */
const isCutOff = () => {
  const { left, right } = document.activeElement!.getBoundingClientRect();
  return left < -1 || right > innerWidth + 1;
};

/**
 * Presses Tab or Shift+Tab until `control` has the focus. Fails if a hidden element gets the focus, or one that is cut
 * off on the left or the right.
 */
async function tabTo(page: Page, control: Locator, key: 'Tab' | 'Shift+Tab' = 'Tab') {
  for (let stop = 0; stop < 60; stop++) {
    await page.keyboard.press(key);
    await expect(unreachableFocus(page)).toHaveCount(0);
    await expect.poll(() => page.evaluate(isCutOff)).toBe(false);
    if (await control.evaluate((element) => element === document.activeElement)) return;
  }
  await expect(control).toBeFocused();
}

test('lets the customer get from the sign-in to the basket by keyboard, and restores the focus when a page or dialog closes', async ({
  page,
}) => {
  // Slow, as it checks many elements one by one.
  test.slow();
  const { keyboard } = page;
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await tabTo(page, page.getByPlaceholder('Email'));
  await keyboard.type(demoCustomer.email);
  await tabTo(page, page.getByPlaceholder('Password'));
  await keyboard.type(demoCustomer.password);
  await keyboard.press('Enter');

  const shelf = page.getByRole('group', { name: "Wines you'll love" });
  const wine = shelf.getByRole('button').first();
  await wine.waitFor();
  const nextWine = shelf.getByRole('button', { name: 'Rafael Montesquil Church Hall Fino' });
  await tabTo(page, nextWine);
  await expect(nextWine).toBeInViewport({ ratio: 1 });
  await tabTo(page, wine, 'Shift+Tab');
  await keyboard.press('Enter');
  // Press Shift+Tab as soon as the new page has the focus. The previous page comes before it in the DOM, but must not
  // get the focus.
  await page.waitForFunction(() => document.activeElement?.matches('[role=main]'));
  await keyboard.press('Shift+Tab');
  expect(await unreachableFocus(page).count()).toBe(0);
  await tabTo(page, button('Add to list'), 'Shift+Tab');
  await keyboard.press(' ');
  await tabTo(page, page.getByRole('dialog').getByRole('button').first());
  await keyboard.press('Escape');
  await expect(button('Add to list')).toBeFocused();

  await tabTo(page, button('Add'), 'Shift+Tab');
  await keyboard.press('Enter');
  await expect(page.getByText('x1 item in your basket')).toBeInViewport();
  await tabTo(page, button('Back'), 'Shift+Tab');
  await keyboard.press('Enter');
  await expect(wine).toBeFocused();

  await tabTo(page, page.getByRole('tab', { name: 'Basket' }), 'Shift+Tab');
  await keyboard.press(' ');
  await expect(page.getByRole('heading', { name: 'Basket', level: 1 })).toBeAttached();
  await expect(page.getByRole('main')).toHaveCount(1);
  await tabTo(page, button('Increase quantity'), 'Shift+Tab');
});

test('focuses the button that opened a page or dialog after the customer has closed it, even in browsers that do not focus clicked buttons', async ({
  page,
}) => {
  await signIn(page);
  const wine = page.getByRole('group', { name: "Wines you'll love" }).getByRole('button').first();
  await wine.waitFor();
  await page.evaluate(() => addEventListener('mousedown', (event) => event.preventDefault()));
  await wine.click();
  const opener = page.getByRole('button', { name: 'Add to list' });
  await opener.click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(opener).toBeFocused();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(wine).toBeFocused();
});

test('lets the Tab key reach row 45 of a long list in a sheet', async ({ page }) => {
  test.slow();
  await signIn(page, { ...demoCustomer, email: 'margaret.pell@example.com' });
  await page.getByRole('tab', { name: 'Margaret' }).click();
  await page.getByRole('button', { name: /^View notifications/ }).click();
  const last = page.getByRole('button', { name: /photo 45 of your cat$/ });
  for (let stop = 0; stop < 60 && (await last.count()) === 0; stop++)
    await page.keyboard.press('Tab');
  await tabTo(page, last);
});

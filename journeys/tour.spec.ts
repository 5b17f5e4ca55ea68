import { appOrigin } from './web_build.ts';
import { expect, signIn, test } from './shop.ts';

test.use({ hasSeenTour: false });

test('shows the tour after the first sign-in, but not again after a reload', async ({ page }) => {
  await signIn(page);
  const titles = [
    'Welcome to your new improved app!',
    'Scan a label for wine enlightenment',
    'Search for wine you love by style',
    'Create your personal wine profile',
    'Talk to your talented winemakers',
    'Feedback so we can hit the sweet spot',
  ];
  for (const [index, name] of titles.entries()) {
    // Keyboards and screen readers can only reach the current page of the tour. The other pages are `inert`.
    await expect(page.locator('h1:not([inert] *)')).toHaveText(name);
    const isLast = index === titles.length - 1;
    await page
      .getByRole('button', { name: isLast ? "Ok got it, let's go" : /^(Ok, let's go|Next)$/ })
      .click({ delay: isLast ? 600 : 0 });
  }
  const offers = page.getByRole('group', { name: 'Offers', exact: true });
  await expect(offers).toBeVisible();
  await page.reload();
  await expect(offers).toBeVisible();
});

test('follows a link after the tour, even if a double tap closes the tour', async ({ page }) => {
  await page.goto(`${appOrigin}/winemakers/tamsin-gorsehill`);
  await signIn(page);
  await page.getByRole('button', { name: 'No thanks' }).dblclick();
  await expect(page.getByRole('heading', { name: 'Tamsin Gorsehill' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('group', { name: 'Offers', exact: true })).toBeVisible();
});

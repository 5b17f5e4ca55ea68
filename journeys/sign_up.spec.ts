import type { Page } from '@playwright/test';
import { pressButton, skipTo } from './quiz.ts';
import { demoCustomer, expect, openProfile, openSubscriptions, signIn, test } from './shop.ts';
import { appOrigin } from './web_build.ts';

const signUpRequest = { method: 'POST', path: 'customer/subscriptions' };
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test.slow();
// Saves time: without animations, the many questions of the quiz follow each other immediately.
test.use({ contextOptions: { reducedMotion: 'reduce' } });

async function chooseSettings(page: Page): Promise<void> {
  for (const each of ['1 bottle per week', 'About £8', 'I stick to what I know']) {
    await pressButton(page, each);
  }
  await expect(page.getByText(/we think 12 bottles every 3 months/)).toBeVisible();
  await page.getByRole('link', { name: 'Adjust settings' }).click();
  await page.getByRole('combobox', { name: /^Please send me/ }).click();
  await page.getByRole('option', { name: '6 bottles' }).click();
  await page.getByRole('combobox', { name: /^Every/ }).click();
  await page.getByRole('option', { name: 'Month', exact: true }).click();
  await pressButton(page, 'Save changes');
  await expect(page.getByText(/we think 6 bottles every month/)).toBeVisible();
}

async function addAddress(page: Page): Promise<void> {
  await page.getByRole('link', { name: /Deliver to/ }).click();
  await button(page, 'Add a new address').click();
  await page.getByLabel('Addressee').fill('Daniel Okafor');
  await page.getByLabel('Line 1').fill('1 Canal Row');
  await page.getByLabel('City').fill('Bath');
  await page.getByLabel('Postcode').fill('BA1 1AA');
  await button(page, 'Add a new address').last().click();
  await expect(page.getByRole('radio', { name: /1 Canal Row/ })).toBeChecked();
  await page.keyboard.press('Escape');
}

async function addCard(page: Page): Promise<void> {
  await page.getByRole('link', { name: /Payment card/ }).click();
  await button(page, 'Add a new card').click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Add this card' }).click();
  await expect(page.getByRole('radio')).toBeChecked();
  await page.keyboard.press('Escape');
}

test('leads a new customer from the quiz to a first case, and subscribes only once when the response is lost', async ({
  page,
  shop,
}) => {
  await page.goto(`${appOrigin}/wine-cellaro`);
  await signIn(page, { ...demoCustomer, email: 'daniel.okafor@example.com' });
  await pressButton(page, 'Take the quiz');
  await skipTo(page, /Red Wine/);
  await pressButton(page, 'Love it');
  await pressButton(page, 'Love it');
  await skipTo(page, /Thanks for taking our quiz/);
  await pressButton(page, 'See my results');
  await expect(page.getByText('Lots of Big Reds')).toBeVisible();
  await button(page, 'See my matches').first().click();

  await chooseSettings(page);
  await pressButton(page, 'See my matches');
  await button(page, /Choose your case split/).click();
  const build = button(page, 'Build my case');
  for (let bottles = 0; bottles < 6; bottles++) {
    await expect(build).toBeDisabled();
    await button(page, /^One more (Big Red|Rosé)/)
      .nth(bottles % 2)
      .click();
  }
  await build.click();
  await button(page, 'Join with this case').first().click();

  await addAddress(page);
  await addCard(page);
  await shop.fault({ ...signUpRequest, fault: 'lost' });
  await button(page, 'Confirm and sign up').first().dblclick();
  await expect(page.getByText('Thanks for choosing Wine Cellaro')).toBeVisible();
  await expect(page.getByText(/1 Canal Row, Bath/)).toBeVisible();
  expect(await shop.countCalls(signUpRequest.method, signUpRequest.path)).toBe(1);

  await pressButton(page, 'View profile');
  await expect(button(page, /^Wine Cellaro/)).toHaveCount(1);
  await openProfile(page, 'Daniel', 'My wines');
  await button(page, 'Order history').click();
  await expect(button(page, /^Order #/)).toHaveCount(1);
});

test('lets the customer subscribe from a link, and ignores the Escape key after "Confirm and sign up"', async ({
  page,
  shop,
}) => {
  await page.goto(`${appOrigin}/vellara`);
  await signIn(page, { ...demoCustomer, email: 'nora.fielding@example.com' });
  const title = await page.getByRole('heading', { name: 'Vellara', exact: true }).boundingBox();
  const middle = page.viewportSize()!.width / 2;
  expect(title!.x + title!.width / 2, 'the title is in the middle').toBeCloseTo(middle, 0);
  await button(page, 'Count me in').first().click();
  await expect(page.getByText(/6 Abbey Foregate/)).toBeVisible();
  await shop.fault({ ...signUpRequest, fault: 'late', value: 1000 });
  await button(page, 'Confirm and sign up').first().click();
  await expect(page.getByText('We’re checking on your sign-up')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Sign up confirmation')).toBeVisible();
  await page.keyboard.press('Escape');
  await pressButton(page, 'Take me home');
  await openSubscriptions(page, 'Nora');
  await expect(button(page, /^Vellara/)).toHaveCount(1);
});

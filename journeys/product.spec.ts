import { scrollTo, wineOnShelf } from './shelves.ts';
import { expect, signIn, test } from './shop.ts';
import { appOrigin } from './web_build.ts';

test('returns to the same position on the shelf after the customer has read about a wine, its maker and its market price', async ({
  page,
}) => {
  // Scrolling to the wines takes long.
  test.slow();
  await signIn(page);
  const soldOut = await wineOnShelf(page, 'Best sellers', /Claim 49 Pinot Noir/);
  await soldOut.click();
  await expect(page.getByRole('button', { name: 'Out of stock' })).toBeDisabled();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(soldOut).toBeInViewport();

  const wine = await wineOnShelf(page, 'Best sellers', /Third Bend Sauvignon Blanc/);
  await wine.click();
  await expect(page.getByText('Gooseberry and passion fruit')).toBeVisible();
  const maker = page.getByRole('button', { name: 'Meet the winemaker' });
  await scrollTo(page, maker, 0, 300);
  await maker.click();
  await expect(page.getByText('A small part ferments in old oak')).toBeInViewport();
  await page.getByRole('button', { name: 'How we know the market price' }).last().click();
  const prices = page.getByRole('dialog');
  await expect(prices).toContainText(/The Corner Decanter.*£18\.99.*Tavir Wines.*£16\.99/s);
  await page.keyboard.press('Escape');
  await expect(prices).toHaveCount(0);

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(wine).toBeInViewport();
});

test('explains how a wine matches the customer’s taste, and lets them comment on the wine and follow its winemaker', async ({
  page,
}) => {
  test.slow();
  await signIn(page);
  await page.getByRole('tab').first().waitFor();
  await page.goto(`${appOrigin}/wines/corrigal-and-daughter-shiraz-2022`);
  await expect(
    page.getByText(/% match for you, (because|although) you don't like big reds\./),
  ).toBeVisible();

  await page.mouse.move(200, 400);
  const comment = page.getByRole('button', { name: 'Post a comment or review...' });
  await scrollTo(page, comment, 0, 300);
  await comment.click();
  await page.getByRole('textbox').fill('Neil and Jess were both right.');
  await page.getByRole('button', { name: 'Post', exact: true }).click();
  await expect(page.getByText('Neil and Jess were both right.')).toBeInViewport();

  await page.getByRole('button', { name: 'Meet the winemaker' }).click();
  await expect(page.getByRole('button', { name: 'Follow Neil' })).toBeVisible();
  await page.getByRole('link', { name: 'By Neil Corrigal' }).click();
  const wines = page.getByRole('heading', { name: "Neil's wines" });
  await wines.waitFor();
  const follow = page.getByRole('button', { name: 'Follow Neil' }).last();
  await follow.scrollIntoViewIfNeeded();
  const boxBefore = await wines.boundingBox();
  await follow.click();
  await expect(page.getByRole('button', { name: 'Following Neil' }).last()).toBeVisible();
  expect(await wines.boundingBox()).toEqual(boxBefore);
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await expect(page.getByRole('button', { name: 'Following Neil' })).toBeVisible();
});

import { expect, signIn, test } from './shop.ts';

test('lets the customer retry a scan that finds no wine, and rate the wine that the second scan finds', async ({
  page,
  shop,
}) => {
  test.slow();
  const button = (name: string) => page.getByRole('button', { name });
  await signIn(page);
  await page.getByRole('tab', { name: 'Scan' }).click();
  const picture = page.locator('video');
  const scan = async () => {
    const time = () => picture.evaluate((video: HTMLVideoElement) => video.currentTime);
    await expect.poll(time).toBeGreaterThan(0);
    await button('Scan wine label').click();
  };

  await shop.chooseScan('nothing');
  await scan();
  await expect(page.getByText("Your photo didn't return any results")).toBeInViewport();
  await expect(picture).toHaveCount(0);
  await button('Try again').click();

  await shop.chooseScan('oneWine');
  await scan();
  await page.getByRole('link', { name: /Old Bush Garnacha/ }).click();
  await button('Rate').click();
  await page.getByRole('radio', { name: 'Yes' }).click();
  await button('Save my review').click();
  await expect(page.getByText("Good to hear, we'll tell")).toBeInViewport();
});

import { expect, signIn, test } from './shop.ts';

test('a scan finds nothing, the next one a wine', async ({ page, shop }) => {
  const button = (name: string) => page.getByRole('button', { name });
  await signIn(page);
  await page.getByRole('tab', { name: 'Scan' }).click();
  const picture = page.locator('video');
  const scan = async () => {
    await expect
      .poll(() => picture.evaluate((video: HTMLVideoElement) => video.videoWidth))
      .toBeGreaterThan(0);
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
  await expect(page.getByRole('heading', { name: /Old Bush Garnacha/ })).toBeVisible();
});

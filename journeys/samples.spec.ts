import { expect, signIn, test } from './shop.ts';

const cava = /Nine Years Cava/;
const sweet = /Treasure Map Szamorodni/;

test('adds a free sample even if the response is lost, then swaps and removes it in the basket', async ({
  page,
  shop,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const tab = (name: string) => page.getByRole('tab', { name });
  const offers = page.getByRole('group', { name: 'Offers', exact: true });
  const main = page.getByRole('main');
  const dialog = page.getByRole('dialog');
  test.slow();
  await signIn(page);
  await shop.fault({ method: 'POST', path: 'free-bottle-detail/swap', fault: 'lost' });
  await button('Add to basket').click();
  await button("Looks great - I'll stick").click();
  await expect(offers).toContainText('in your basket now');
  await expect(tab('Basket')).toContainText('1');

  await tab('Search').click();
  await page.getByRole('link', { name: 'All cases' }).first().click();
  await expect(main.getByText(cava)).toBeVisible();
  await expect(main.getByText('Swap', { exact: true })).toBeVisible();

  await tab('Basket').click();
  await expect(main.getByText(cava)).toBeVisible();
  await main.getByText('Swap/Remove').click();
  await dialog.getByText(cava).hover();
  await page.mouse.wheel(340, 0);
  await dialog.getByRole('button', { name: 'Swap', exact: true }).click();
  await expect(dialog).toHaveCount(0);
  await expect(main.getByText(sweet)).toBeVisible();
  await expect(main.getByText(cava)).not.toBeVisible();
  await tab('Home').click();
  await expect(offers).toContainText(sweet);

  await tab('Basket').click();
  await main.getByText('Swap/Remove').click();
  await button('Remove sample from order').click();
  await expect(button('Add')).toBeVisible();
  await expect(tab('Basket')).toContainText('0');
});

test('lets the customer choose another free sample by keyboard', async ({ page }) => {
  const { keyboard } = page;
  const offers = page.getByRole('group', { name: 'Offers', exact: true });
  const dialog = page.getByRole('dialog');
  await signIn(page);
  await page.getByRole('button', { name: 'Add to basket', exact: true }).press('Enter');
  await expect(dialog.getByRole('button', { name: cava })).toBeInViewport({ ratio: 1 });
  await keyboard.press('Tab');
  await keyboard.press('ArrowRight');
  await expect(dialog.getByRole('button', { name: sweet })).toBeInViewport({ ratio: 1 });
  await keyboard.press('Tab');
  await keyboard.press('Tab');
  await expect(dialog.getByRole('button', { name: 'Swap', exact: true })).toBeFocused();
  await keyboard.press('Enter');
  await expect(offers).toContainText(sweet);
});

import { basketTotals } from './basket_totals.ts';
import type { Item } from './seed/item.ts';
import { seedItems } from './seed/items.ts';
import { signInClient } from '../testing/sign_in_client.ts';

function itemAt(urlString: string): Item {
  const item = seedItems.find((each) => each.urlString === urlString);
  if (!item) throw new Error(`There is no ${urlString}`);
  return item;
}

describe('basket totals', () => {
  const wine = { ...itemAt('wine-liked'), listPrice: 12, salePrice: 10, sorvinPrice: 8 };
  const welcomeSix = {
    ...itemAt('case-free-delivery'),
    listPrice: 60,
    salePrice: 50,
    sorvinPrice: 40,
  };
  const voucher = itemAt('non-wine-gift-voucher');
  const preOrder = itemAt('case-pre-order');
  const noBalance = { accountBalance: 0, voucherBalance: 0 };
  const member = { ...noBalance, priceProperty: 'sorvinPrice' } as const;
  const nonMember = { ...noBalance, priceProperty: 'salePrice' } as const;

  test.each([
    ['an empty basket', [], member, { totalToPay: 0, shippingPrice: 0, missingBottles: 0 }],
    [
      'five bottles, one fewer than the minimum',
      [[wine, 5]],
      member,
      { totalToPay: 46.99, missingBottles: 1 },
    ],
    [
      'six bottles, with delivery costs',
      [[wine, 6]],
      nonMember,
      { totalToPay: 66.99, missingBottles: 0 },
    ],
    [
      'more than £75, with free delivery',
      [[wine, 8]],
      nonMember,
      { totalToPay: 80, shippingPrice: 0 },
    ],
    [
      'a dozen bottles, with a promotion discount',
      [[wine, 12]],
      member,
      { totalNoneSorvinPrice: 120, sorvinDiscount: 24, promotionDiscount: 4.8, totalToPay: 91.2 },
    ],
    [
      'a case with free delivery, together with one bottle',
      [
        [welcomeSix, 1],
        [wine, 1],
      ],
      member,
      { totalToPay: 48, totalNumberOfBottles: 7, totalQuantity: 2, missingBottles: 0 },
    ],
    [
      'a gift voucher and a pre-order, which have no delivery costs and no minimum',
      [
        [voucher, 1],
        [preOrder, 1],
      ],
      nonMember,
      { totalToPay: 75, shippingPrice: 0, totalNumberOfBottles: 0, missingBottles: 0 },
    ],
    [
      'six bottles, paid from the voucher balance first, then from the account balance',
      [[wine, 6]],
      { ...member, voucherBalance: 10, accountBalance: 100 },
      { usedVoucherBalance: 10, usedAccountBalance: 44.99, totalToPay: 0 },
    ],
  ] as [string, [Item, number][], typeof member, object][])(
    'calculates the totals of %s',
    (_, lines, buyer, expected) => {
      const basket = lines.map(([item, quantity]) => ({ item, quantity }));
      expect(basketTotals(basket, buyer)).toMatchObject(expected);
    },
  );
});

async function shopper(emailAddress?: string) {
  const { send, get } = await signInClient(emailAddress);
  const codeOf = async (method: string, path: string) =>
    (await send(method, path)).metaData.responseCode;
  return {
    send,
    add: (url: string, quantity: number | string) =>
      codeOf('POST', `cart/add?productId=${itemAt(url).id}&quantity=${quantity}`),
    remove: (id: number, quantity: number) =>
      codeOf('DELETE', `cart/remove?cartItemId=${id}&quantity=${quantity}`),
    cart: async () => (await get('cart/details')).cart,
    summary: async () => (await get('cart/summary')).cart,
  };
}

const quantities = (lines: { productUrl: string; quantity: number }[]) =>
  Object.fromEntries(lines.map(({ productUrl, quantity }) => [productUrl, quantity]));

test('adds and removes bottles, and updates the number in the basket summary', async () => {
  const { add, remove, cart: details, summary } = await shopper();
  expect(await add('wine-liked', 2)).toBe(200);
  expect(await add('wine-liked', 1)).toBe(200);
  expect(await add('wine-fine', 1)).toBe(200);
  const { cartItems } = await details();
  expect(quantities(cartItems)).toEqual({ 'wine-liked': 3, 'wine-fine': 1 });
  expect(await summary()).toMatchObject({ totalQuantity: 4, totalSalePrice: 110.47 });

  expect(await remove(cartItems[0].id, 1)).toBe(200);
  expect(await remove(cartItems[1].id, 1)).toBe(200);
  expect(await remove(cartItems[1].id, 1)).toBe(299);
  expect(quantities((await details()).cartItems)).toEqual({ 'wine-liked': 2 });
});

test.each([
  ['more bottles than are in stock', 'wine-one-left', 2],
  ['a wine that has sold out', 'wine-sold-out', 1],
  ['a members-only wine to the basket of a non-member', 'wine-sorvin-only', 1],
  ['half a bottle', 'wine-liked', 0.5],
  ['a negative quantity', 'wine-liked', -1],
])('refuses to add %s', async (_, url, quantity) => {
  const { add, cart: details } = await shopper('priya.nair@example.com');
  expect(await add(url, quantity)).toBe(299);
  expect((await details()).cartItems).toEqual([]);
});

test('lists the items that the shop has removed from the basket, until the customer has acknowledged them', async () => {
  const { send, cart: details } = await shopper();
  await send('POST', '_control/basket');
  const full = await details();
  expect(full.cartItems.filter((line: { electronic: boolean }) => line.electronic)).toHaveLength(2);
  expect(full.deliveryDeadline.deliveryDate).toBeGreaterThan(full.deliveryDeadline.cutOffTime);

  const soldOut = full.expiredCartItems.map((line: Record<string, unknown>) => [
    line.productUrl,
    line.expirationReason,
    line.nowInStock,
    line.alternateProductUrlString ?? null,
  ]);
  expect(soldOut).toEqual([
    ['wine-liked', 'Sold out', true, null],
    ['wine-one-left', 'Sold out', true, null],
    ['wine-score-61', 'Offer ended', true, null],
    ['wine-sold-out-two-alternates', 'Sold out', false, 'corrigal-and-daughter-shiraz-2022'],
    ['wine-sold-out', 'Sold out', false, null],
  ]);

  for (const { id } of full.expiredCartItems) {
    await send('POST', `customer/acknowledge-expired-item?expiredCartItemId=${id}`);
  }
  expect((await details()).expiredCartItems).toEqual([]);
});

test('moves bottles that were saved for later back into the basket as soon as it is empty', async () => {
  const { add, remove, send, cart: details } = await shopper();
  await add('wine-liked', 2);
  await add('non-wine-gift-voucher', 1);
  expect((await details()).missingBottles).toBe(4);

  await send('POST', 'customer/cart/save-for-later.json');
  const { cartItems, missingBottles } = await details();
  expect(missingBottles).toBe(0);
  expect(quantities(cartItems)).toEqual({ 'non-wine-gift-voucher': 1 });
  await remove(cartItems[0].id, 1);
  expect(quantities((await details()).cartItems)).toEqual({ 'wine-liked': 2 });
});

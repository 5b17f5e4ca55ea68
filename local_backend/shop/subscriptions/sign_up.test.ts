import { Cart } from '../../../consumer_app/model/checkout/cart.ts';
import { DynamicCase } from '../../../consumer_app/model/subscription/dynamic_case.ts';
import { SubscriptionWinesResponse } from '../../../consumer_app/model/subscription/subscription_wines_response.ts';
import { schemaMismatches } from '../../testing/schema_mismatches.ts';
import { signInClient } from '../../testing/sign_in_client.ts';

const nora = 'nora.fielding@example.com';
const isla = 'isla.moncrieff@example.com';

/** Signs in a customer who can create a first case and subscribe. */
async function joiner(emailAddress = nora) {
  const { get, send } = await signInClient(emailAddress);
  const post = (path: string, body: object) => send('POST', path, JSON.stringify(body));
  const { addresses } = await get('customer/addresses');
  const { cards } = await get('customer/activeCards');
  const terms = { shipAddressId: String(addresses[0].id), creditCardId: String(cards[0].id) };
  return {
    get,
    firstCase: (bottles: number, values: object = {}) =>
      post('v1/dynamic-customer-case.json', {
        caseSize: bottles,
        priceGroup: 'LOW',
        productId: bottles === 6 ? 58_006 : 58_000,
        subscriptionCode: 'WINE_CELLARO',
        ...values,
      }),
    price: (productId: number, addressId?: number) =>
      post('customer/temporary-cart', {
        items: [{ productId, quantity: 1, free: false }],
        ...(addressId && { addressId: String(addressId) }),
      }),
    join: (values: object = {}) =>
      post('customer/subscriptions', {
        subscriptionId: '3',
        quantity: 12,
        frequency: '2',
        pricePointId: '5',
        ...terms,
        ...values,
      }),
    subscriptions: async () => (await get('account/subscriptions')).customerSubscriptionList,
    orders: async () => (await get('customer/orders/recent')).orders,
  };
}

type Line = { product: { urlString: string; wineStyle: string }; quantity: number };

const countStyles = (lines: Line[]) => {
  const counts: Record<string, number> = {};
  for (const { product, quantity } of lines) {
    counts[product.wineStyle] = (counts[product.wineStyle] ?? 0) + quantity;
  }
  return counts;
};

test("orders the customer's first case on sign-up, with a surcharge for a remote delivery address", async () => {
  const { firstCase, join, orders, price, subscriptions } = await joiner(isla);
  const caseSplit = { SMOOTH_RED: 7, CRISP_WHITE: 5, BIG_RED: 0 };
  const { responseData } = await firstCase(12, { caseSplit });
  expect(schemaMismatches(responseData, DynamicCase, 'case')).toEqual([]);
  expect(countStyles(responseData.data)).toEqual({ 'Smooth Red': 7, 'Crisp White': 5 });

  const [near, far] = [await price(58_000, 310_804), await price(58_000, 310_803)];
  expect(schemaMismatches(near.responseData, Cart, 'cart')).toEqual([]);
  expect(far.responseData.totalToPay - near.responseData.totalToPay).toBeCloseTo(4.5);

  const firstCaseChoice = { dynamicCaseProductId: '58000', sendSignupOrder: 'true' };
  await join({ ...firstCaseChoice, shipAddressId: '310803' });
  const [order] = await orders();
  expect(order.totalPrice).toBe(far.responseData.totalToPay);
  expect(order.orderLines.map(({ quantity }: Line) => quantity)).toEqual(
    responseData.data.map(({ quantity }: Line) => quantity),
  );
  const [subscription] = await subscriptions();
  expect(subscription).toMatchObject({
    quantity: 12,
    frequency: 2,
    pricePointId: 5,
    shipAddressId: 310803,
  });
});

test.each([
  ['with a bottle missing', { caseSplit: { SMOOTH_RED: 11 } }],
  ['with an unknown kind of wine', { caseSplit: { PRUNE: 12 } }],
  [
    'with a kind of wine that the shop does not have in the price range',
    { caseSplit: { ROSE: 12 }, priceGroup: 'SUPER_HIGH' },
  ],
  [
    'without a case split, if the shop lacks one of the usual kinds in the price range',
    { priceGroup: 'SUPER_HIGH' },
  ],
])('refuses a first case %s', async (_, values) => {
  const { firstCase } = await joiner();
  expect(await firstCase(12, values)).toMatchObject({ status: 400 });
});

test('leaves the "Dummy product", which is not for sale, out of first cases', async () => {
  const { firstCase } = await joiner();
  const { data } = (await firstCase(15)).responseData;
  const wines = data.map(({ product }: Line) => product.urlString);
  expect(wines).toHaveLength(10);
  expect(wines).not.toContain('dummy-product');
});

test('adds a free bottle to a large first case, if the customer has been offered one', async () => {
  const emma = await joiner('emma.harding@example.com');
  const countFree = async ({ firstCase }: Awaited<ReturnType<typeof joiner>>, bottles: number) => {
    const lines = (await firstCase(bottles)).responseData.data;
    return lines.filter((line: { promotionalPrice?: number }) => line.promotionalPrice === 0)
      .length;
  };
  expect([
    await countFree(emma, 12),
    await countFree(emma, 6),
    await countFree(await joiner(), 12),
  ]).toEqual([1, 0, 0]);
});

const vellara = { subscriptionId: '5', quantity: 1, frequency: '-99', pricePointId: undefined };
const withFirstCase = { dynamicCaseProductId: '58000', sendSignupOrder: 'true' };

test.each([
  ['refuses a sign-up to an address where no subscriptions are allowed', 310_801, {}, 500],
  ['accepts a sign-up for 12 bottles where more are forbidden', 310_802, {}, 200],
  ['refuses a sign-up for too many bottles', 310_802, { quantity: 15 }, 500],
  ['refuses a sign-up for cases that come too often', 310_802, { frequency: '1' }, 500],
  ['accepts a sign-up to Vellara, which sends few bottles', 310_802, vellara, 200],
  ['refuses a sign-up to another customer’s address', 310_551, {}, 500],
  ['refuses a sign-up with a first case that was never requested', 310_802, withFirstCase, 500],
])('%s', async (_, address, values, status) => {
  const { join, subscriptions } = await joiner(isla);
  const response = await join({ ...values, shipAddressId: String(address) });
  expect(response.status).toBe(status);
  expect(await subscriptions()).toHaveLength(status === 200 ? 1 : 0);
  expect(Object.keys(response.responseData).length > 0).toBe(status === 200);
});

test('creates another subscription on each sign-up, with a next case of its own', async () => {
  const { get, join, subscriptions } = await joiner();
  await join(vellara);
  await join(vellara);
  const [first, second] = await subscriptions();
  expect(first).toMatchObject({ quantity: 6, productIdentifier: 15636, statusCode: 'Active' });
  expect(second.id).not.toBe(first.id);
  const nextCase = await get(`v2/account/subscriptions/${second.id}/wines`);
  expect(schemaMismatches(nextCase, SubscriptionWinesResponse, 'next case')).toEqual([]);
  expect((await get('subscriptions/VELLARA/code')).subscription.isCustomerSubscribed).toBe(true);
});

test('simulates back ends that respond with an error instead of an empty list of subscriptions', async () => {
  const { join, subscriptions } = await joiner('clara.whitcombe@example.com');
  expect(await subscriptions()).toBeUndefined();
  await join(vellara);
  expect(await subscriptions()).toHaveLength(1);
});

test('swaps one bottle of the next case for one of the offered wines', async () => {
  const { send, get } = await signInClient('ravi.chandrasekaran@example.com');
  const { batchSwapProducts } = await get('account/subscriptions/881001/products/swap?free=false');
  const [swap] = batchSwapProducts;
  const nextCase = () => get('v2/account/subscriptions/881001/wines');
  const [line] = (await nextCase()).batchCase.batchCaseLines;
  const body = { newProductId: swap.productId, originalProductId: line.product.id, free: 'false' };
  await send('POST', 'account/subscriptions/881001/products/swap?id=881001', JSON.stringify(body));
  const [oldLine, newLine] = (await nextCase()).batchCase.batchCaseLines;
  expect([oldLine.quantity, newLine.quantity]).toEqual([line.quantity - 1, 1]);
  expect(newLine.product.id).toBe(swap.productId);
});

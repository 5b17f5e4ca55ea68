import { Order } from '../../consumer_app/model/orders/order.ts';
import { signInClient } from '../testing/sign_in_client.ts';

const hannah = 'hannah.birch@example.com';

/**
 * Puts items into a customer's basket, and opens the checkout. Call the returned `buy` to order with the preselected
 * options.
 */
async function buyer(items: Record<string, number>, emailAddress?: string) {
  const { backend, get, send } = await signInClient(emailAddress);
  await send('POST', '_control/basket', JSON.stringify({ emailAddress, items }));
  const { cart, options } = await get('cart/checkoutdetails');
  const choices = {
    cartId: cart.id,
    creditCardId: cart.cardId,
    shippingAddressId: cart.shippingAddressId,
    billingAddressId: cart.billingAddressId,
    ...(cart.selectedMethod && { shipmentMethodCode: cart.selectedMethod }),
  };
  const buy = (changes: object = {}) => {
    const query = new URLSearchParams({ ...choices, ...changes });
    return send('POST', `secure/checkout/confirm-checkout?${query}`);
  };
  return { backend, buy, get, options, send };
}

test('updates the basket, the stock, the balances and the lists of orders after an order', async () => {
  const items = { 'wine-liked': 6, 'case-pre-order': 1 };
  const { backend, buy, get, options } = await buyer(items);
  const wine = backend.shop.catalogue.byUrl('wine-liked')!;
  const stockBefore = wine.stockLevel;
  const orderCountBefore = (await get('customer/orders/recent')).orders.length;

  await get('cart/checkoutdetails?addressId=310552&shipMethodCode=NEXT_DAY');
  const { responseData } = await buy({
    shippingAddressId: 310552,
    preorderShippingAddressId: 310551,
    shipmentMethodCode: 'NEXT_DAY',
    deliveryInstructionId: 4,
    deliveryInstructionText: 'Round the back',
  });
  const { order } = responseData;
  expect(order).toMatchObject({
    shippingAddress: expect.stringContaining('Bristol'),
    billingAddress: expect.stringContaining('Bath'),
    targetDeliveryDate: options[0].deliveryDate,
    deliveryInstruction: 'Leave behind the bins',
    deliveryInstructionText: 'Round the back',
    usedAccountBalance: 42.5,
  });
  expect(responseData).toMatchObject({ reservation: false, amountCharged: order.totalPaid });

  expect((await get('cart/details')).cart.cartItems).toEqual([]);
  expect(wine.stockLevel).toBe(stockBefore - 6);
  expect(await get('customer/account/balance')).toEqual({ accountBalance: 0, voucherBalance: 0 });
  expect((await get('v1/customer/orders/last')).order.id).toBe(order.id);
  expect((await get(`v1/customer/orders/${order.id}`)).order.id).toBe(order.id);
  expect((await get('customer/orders/recent')).orders).toHaveLength(orderCountBefore + 1);
  expect((await get('customer/preorders')).preOrders).toMatchObject([
    { productUrl: 'case-pre-order', quantity: 1 },
  ]);
});

test.each([
  ['a card that the bank declines', {}, /declined/],
  ['an expired card', { creditCardId: 88303 }, /expired/],
  ['another customer’s card', { creditCardId: 88120 }, /choose one of your payment cards/],
  ['another customer’s address', { shippingAddressId: 310551 }, /address book/],
])('refuses an order with %s', async (_, changes, message) => {
  const { buy, get } = await buyer({ 'wine-liked': 6 }, hannah);
  const { metaData } = await buy(changes);
  expect(metaData.responseCode).toBeGreaterThan(299);
  expect(metaData.responseMessage).toMatch(message);
  expect((await get('cart/details')).cart.cartItems).toHaveLength(1);
});

test('requires a separate delivery address for pre-orders, and sends them there', async () => {
  const { buy } = await buyer({ 'case-pre-order': 1 });
  expect((await buy()).metaData.responseMessage).toMatch(/address book/);
  const { responseData } = await buy({ preorderShippingAddressId: 310552 });
  expect(responseData.order.shippingAddress).toMatch(/Bristol/);
});

test('returns unusual past orders: without a delivery date, with a voucher, and with a hidden product', async () => {
  const { get } = await signInClient('margaret.pell@example.com');
  const { orders } = await get('customer/orders/recent');
  const [, undatedOrder, voucherOrder] = orders.map((order: object) =>
    Order.fromJson(order),
  ) as Order[];
  expect([undatedOrder?.targetDeliveryDate, undatedOrder?.totalPaid]).toEqual([undefined, 75]);
  expect((await get('customer/preorders')).preOrders).toHaveLength(2);
  expect(voucherOrder?.voucherAmount).toBe(15);
  expect([voucherOrder?.orderLines?.length, voucherOrder?.visibleOrderLines.length]).toEqual([
    2, 1,
  ]);
});

test.each([
  ['an incomplete case', { 'wine-liked': 5 }, /lacks 1/],
  ['more bottles than are in stock', { 'wine-one-left': 6 }, /only have 1/],
])('refuses to sell %s', async (_, items, message) => {
  const { buy } = await buyer(items);
  expect((await buy()).metaData.responseMessage).toMatch(message);
});

test('empties the basket, but lists no order yet, if the shop reviews the order before it charges the card', async () => {
  const { buy, get } = await buyer({ 'wine-liked': 6 }, 'samuel.whitlock@example.com');
  const { responseData } = await buy();
  expect(responseData).toMatchObject({ reservation: true, reservationId: expect.any(Number) });
  expect((await get('customer/orders/recent')).orders).toEqual([]);
  expect((await get('cart/details')).cart.cartItems).toEqual([]);
});

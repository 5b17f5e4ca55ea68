import { scriptedBackEnd } from '../../testing/back_end';
import { Order } from './order';

beforeEach(() => void scriptedBackEnd({}));

test.each([
  ['delivered', 'Delivered'],
  ['out', 'Out for delivery'],
  ['has been received.', 'Your order has been received at our warehouse'],
  ['Delivered', 'Your order Delivered'],
  ['constructor', 'Your order constructor'],
  ['', 'Unknown'],
  [undefined, 'Unknown'],
])('formats the status %j as "%s"', (status, text) =>
  expect(new Order({ status }).formattedStatus).toBe(text),
);

test.each([
  ['Emma', 'Emma, 14 Larkfield'],
  ['', '14 Larkfield'],
  [undefined, '14 Larkfield'],
])('begins the addresses of an order with the recipient, if known: %j', (name, address) => {
  const order = new Order({
    shippedTo: name,
    shippingAddress: '14 Larkfield',
    billedTo: name,
    billingAddress: '14 Larkfield',
  });
  expect([order.fullShippingAddress, order.fullBillingAddress]).toEqual([address, address]);
});

test('rejects an order whose date is not a number', () =>
  expect(() => Order.fromJson({ id: 1, createDate: '2026-12-31' })).toThrow('whole number'));

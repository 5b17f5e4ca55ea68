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
])('the status %j reads "%s"', (status, text) =>
  expect(new Order({ status }).formattedStatus).toBe(text),
);

test.each([
  ['Emma', 'Emma, 14 Larkfield'],
  ['', '14 Larkfield'],
  [undefined, '14 Larkfield'],
])('the address of %j', (name, address) => {
  const order = new Order({
    shippedTo: name,
    shippingAddress: '14 Larkfield',
    billedTo: name,
    billingAddress: '14 Larkfield',
  });
  expect([order.fullShippingAddress, order.fullBillingAddress]).toEqual([address, address]);
});

test('a date that is no number of milliseconds fails the whole order', () =>
  expect(() => Order.fromJson({ id: 1, createDate: '2026-12-31' })).toThrow('whole number'));

import { ok, refused } from '../server/reply.ts';
import { route } from '../server/route.ts';
import { preordersOf } from '../shop/orders.ts';
import { daysFromNow } from '../shop/records/dates.ts';
import { orderRecord } from '../shop/records/order_record.ts';

export const orderRoutes = [
  route('GET', 'v1/customer/orders/last', ({ customer }) => {
    const [latest] = customer.orders;
    return latest
      ? ok({ order: orderRecord(latest, customer) })
      : refused(404, 'There are no orders yet.');
  }),

  route('GET', 'v1/customer/orders/{id}', ({ params, customer }) => {
    const order = customer.orders.find(({ id }) => String(id) === params.id);
    return order
      ? ok({ order: orderRecord(order, customer) })
      : refused(404, 'There is no such order.');
  }),

  route('GET', 'customer/orders/recent', ({ customer }) =>
    ok({ orders: customer.orders.map((order) => orderRecord(order, customer)) }),
  ),

  route('GET', 'customer/preorders', ({ customer }) =>
    ok({
      preOrders: preordersOf(customer).map(({ id, item, quantity }) => ({
        id,
        quantity,
        productName: item.name,
        productUrl: item.urlString,
        expectedDate: daysFromNow(item.arrivesIn ?? 90),
      })),
    }),
  ),
];

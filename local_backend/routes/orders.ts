import { ok, refused } from '../server/backend_response.ts';
import { type Call, route } from '../server/route.ts';
import { preordersOf } from '../shop/orders.ts';
import { daysFromNow } from '../shop/records/dates.ts';
import { orderRecord } from '../shop/records/order_record.ts';

const originOf = ({ headers }: Call) => `http://${String(headers.host)}`;

export const orderRoutes = [
  route('GET', 'v1/customer/orders/last', ({ call, customer }) => {
    const [latest] = customer.orders;
    return latest
      ? ok({ order: orderRecord(latest, customer, originOf(call)) })
      : refused(404, 'There are no orders yet.');
  }),

  route('GET', 'v1/customer/orders/{id}', ({ call, params, customer }) => {
    const order = customer.orders.find(({ id }) => String(id) === params.id);
    return order
      ? ok({ order: orderRecord(order, customer, originOf(call)) })
      : refused(404, 'There is no such order.');
  }),

  route('GET', 'customer/orders/recent', ({ call, customer }) =>
    ok({ orders: customer.orders.map((order) => orderRecord(order, customer, originOf(call))) }),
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

  route('GET', 'customer/marketplacebids', ({ customer }) =>
    ok({ marketplaceBids: customer.bids }),
  ),
];

import { cartRecord, cartSummary } from '../shop/records/cart_record.ts';
import { ok, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';

/**
 * The response code of refusals. After a code from 201 to 299, the app shows a short message of its own, such as
 * "Sorry, we only have 2 left!". Other codes, such as 400, open an error dialog.
 */
const politeRefusal = 299;

export const basketRoutes = [
  route('GET', 'cart/details', ({ customer, shop }) => {
    customer.basket.refresh();
    return ok({ cart: cartRecord(customer, shop.catalogue) });
  }),

  route('GET', 'cart/summary', ({ customer, shop }) => {
    customer.basket.refresh();
    return ok({ cart: cartSummary(customer, shop.catalogue) });
  }),

  route('POST', 'cart/add', ({ query, customer, shop }) => {
    const item = shop.catalogue.byId(Number(query.get('productId')));
    const quantity = quantityOf(query);
    if (!item || !quantity) return refused(politeRefusal, 'We can’t add that.');
    if (item.sorvinOnly && !customer.details.sorvin) {
      return refused(politeRefusal, 'This one is for Sorvins only.');
    }
    return customer.basket.add(item, quantity)
      ? ok()
      : refused(politeRefusal, 'We don’t have that many left.');
  }),

  route('DELETE', 'cart/remove', ({ query, customer }) => {
    const quantity = quantityOf(query);
    return quantity && customer.basket.remove(Number(query.get('cartItemId')), quantity)
      ? ok()
      : refused(politeRefusal, 'That is not in your basket.');
  }),

  route('POST', 'customer/acknowledge-expired-item', ({ query, customer }) =>
    customer.basket.acknowledge(Number(query.get('expiredCartItemId')))
      ? ok()
      : refused(politeRefusal, 'That message is gone already.'),
  ),

  route('POST', 'customer/cart/save-for-later', ({ customer }) => {
    customer.basket.saveForLater();
    return ok();
  }),
];

/** Returns `undefined` unless the quantity is a whole number above 0. */
function quantityOf(query: URLSearchParams): number | undefined {
  const quantity = Number(query.get('quantity') ?? 1);
  return Number.isInteger(quantity) && quantity > 0 ? quantity : undefined;
}

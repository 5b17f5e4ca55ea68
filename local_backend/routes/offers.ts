import { promotionAt } from '../shop/content/landing_pages.ts';
import { subscriptionProduct } from '../shop/records/reservation.ts';
import { ok, refused } from '../server/reply.ts';
import { route } from '../server/route.ts';

export const offerRoutes = [
  route('GET', 'customer/subscriptions/products', ({ query, shop, customer }) => {
    const families = query.getAll('productFamilyIds').map(Number);
    return ok({
      subscriptionProducts: shop.catalogue.items
        .filter((item) => item.canBeReserved && families.includes(item.productFamily.id))
        .map((item) => subscriptionProduct(item, customer.reservations.has(item.urlString))),
    });
  }),

  route('GET', 'promotion/{name}', ({ params, shop, customer }) => {
    const promotion = promotionAt(params.name, customer, shop.catalogue);
    return promotion ? ok(promotion) : refused(404, 'This offer has ended.');
  }),

  // Nothing is given away and no group deal runs at present.
  route('GET', 'customer/free-bottle-detail/all', () => ok({ data: [] })),
  route('GET', 'pitch/latest', () => refused(400, 'There is no group deal at present.')),
];

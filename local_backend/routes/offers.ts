import { promotionAt } from '../shop/content/landing_pages.ts';
import { ok, refused } from '../server/reply.ts';
import { route } from '../server/route.ts';

export const offerRoutes = [
  route('GET', 'promotion/{name}', ({ params, shop, customer }) => {
    const promotion = promotionAt(params.name, customer, shop.catalogue);
    return promotion ? ok(promotion) : refused(404, 'This offer has ended.');
  }),

  // Nothing is given away and no group deal runs at present.
  route('GET', 'customer/free-bottle-detail/all', () => ok({ data: [] })),
  route('GET', 'pitch/latest', () => refused(400, 'There is no group deal at present.')),
];

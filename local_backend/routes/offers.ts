import { promotionAt } from '../shop/content/landing_pages.ts';
import { chooseSample, isOffered, offerRecord } from '../shop/free_bottles.ts';
import { ok, plainText, refused, withHttpStatus } from '../server/backend_response.ts';
import { jsonOf, route } from '../server/route.ts';

export const offerRoutes = [
  route('GET', 'promotion/{name}', ({ params, shop, customer }) => {
    const promotion = promotionAt(params.name, customer, shop.catalogue);
    return promotion ? ok(promotion) : refused(404, 'This offer has ended.');
  }),

  route('GET', 'customer/free-bottle-detail/all', ({ customer, shop }) => {
    const { freeBottles } = customer;
    // The body is empty if the customer has no offers, as in the real back end.
    if (freeBottles.length === 0) return plainText('');
    return ok({ data: freeBottles.map((offer) => offerRecord(offer, customer, shop.catalogue)) });
  }),

  route('POST', 'free-bottle-detail/swap', ({ call, customer, shop }) => {
    const { customerFreeBottleId, productId } = jsonOf(call);
    const offer = customer.freeBottles.find(({ id }) => id === customerFreeBottleId);
    const item = shop.catalogue.byId(Number(productId));
    if (offer?.status !== 'A') return refused(400, 'This sample is no longer on offer.');
    if (!item || !isOffered(offer, item))
      return refused(400, 'That one is not part of this offer.');
    if (item.stockLevel < 1) {
      return withHttpStatus(400, refused(800, `Sorry! We’ve run out of ${item.name}.`));
    }
    chooseSample(customer, offer, item);
    return ok();
  }),
];

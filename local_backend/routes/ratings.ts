import { ok } from '../server/backend_response.ts';
import { route } from '../server/route.ts';
import { reasonsFor, settleDislike, similarTo, storeReview } from '../shop/ratings.ts';

export const ratingRoutes = [
  route('POST', 'wines/{url}/review', ({ params, query, shop: { catalogue }, customer }) => {
    const item = catalogue.itemAt(params.url);
    storeReview(item, customer, query);
    const isLiked = query.get('rating') === '5.0';
    return ok({
      recommendedProduct: isLiked ? similarTo(item, catalogue, customer)?.urlString : null,
    });
  }),

  route('GET', 'wines/{url}/dislikeOptions', ({ params, shop }) =>
    ok({ dislikeOptions: reasonsFor(shop.catalogue.itemAt(params.url)) }),
  ),

  route('POST', 'wines/{url}/dislike', ({ params, query, shop: { catalogue }, customer }) =>
    ok(settleDislike(catalogue.itemAt(params.url), catalogue, customer, query.get('type'))),
  ),

  route('DELETE', 'customer/product/product-rating-delete', ({ query, customer }) => {
    customer.skippedRatings.add(Number(query.get('productId')));
    return ok();
  }),
];

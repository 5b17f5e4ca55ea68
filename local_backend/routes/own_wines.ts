import { ok } from '../server/backend_response.ts';
import { route } from '../server/route.ts';
import type { CustomerState } from '../shop/customer_state.ts';
import { ownWines } from '../shop/own_wines.ts';
import type { Item } from '../shop/seed/item.ts';
import { matchOf } from '../shop/taste.ts';

export const ownWineRoutes = [
  route('GET', 'customer/wines/ratings', ({ query, shop, customer }) => {
    const { items, moreToLoad } = ownWines(customer, shop.catalogue, query);
    return ok({ ratings: items.map((item) => ownWineRecord(item, customer)), moreToLoad });
  }),
];

function ownWineRecord(item: Item, customer: CustomerState) {
  const { id, urlString, name, winemakerName, winemakerUrl, numberOfRatings } = item;
  const { stockLevel, salePrice, sorvinPrice, listPrice, wouldBuyAgain } = item;
  const {
    favourite = false,
    wishlist = false,
    ...opinion
  } = customer.opinions.get(urlString) ?? {};
  const { likeThis, recommendationScore } = matchOf(item, customer);
  return {
    ...{ id, urlString, name, winemakerName, winemakerUrl, numberOfRatings },
    ...{ stockLevel, salePrice, sorvinPrice, listPrice, wouldBuyAgain },
    ...{ favourite, wishlist, ...opinion, likeThis, score: recommendationScore },
    customerPrice: customer.priceOf(item),
    wineStyleDesc: item.productType === 'case' ? undefined : item.wineStyle,
  };
}

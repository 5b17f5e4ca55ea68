import type { CustomerState } from '../customer_state.ts';
import { favouritesOf } from '../own_wines.ts';
import { seedProfiles } from '../seed/public_profiles.ts';
import type { Shop } from '../shop.ts';
import { productRecord } from './product_record.ts';
import { rawNameOf } from './wall_post_record.ts';

/** Returns the public profile of `person`. Includes whether `customer` follows them, and the prices for `customer`. */
export function publicProfileRecord(person: CustomerState, shop: Shop, customer: CustomerState) {
  const { staffType, status, urlString } = person.details;
  const path = `customer/${urlString}`;
  const { followers = 0, following = 0 } = seedProfiles[urlString] ?? {};
  const followed = [...person.followed];
  const makers = followed.filter((each) => each.startsWith('winemaker/'));
  const wines = favouritesOf(person, shop.catalogue);
  return {
    name: rawNameOf(person.details),
    followers: followers + shop.customers.filter((each) => each.followed.has(path)).length,
    following: following + followed.length - makers.length,
    winemakers: makers.length,
    posts: shop.walls.countBy(urlString),
    favouriteWines: wines.length > 0 ? wines.map((wine) => productRecord(wine, customer)) : null,
    urlString,
    iFollowThisCustomer: customer.followed.has(path),
    tasterProfileMessage: null,
    status,
    staffType,
  };
}

import type { CustomerState } from '../customer_state.ts';
import type { Shop } from '../shop.ts';
import type { WallPost } from './wall_post.ts';

/** The filters on a customer's own wall, by the app's names for them. */
const filters: Record<string, (post: WallPost, customer: CustomerState) => boolean> = {
  CUSTOMER: ({ author }, { followed }) => followed.has(`customer/${author}`),
  REVIEW: ({ author, kind }, { followed }) =>
    kind === 'product' && followed.has(`customer/${author}`),
  WINEMAKER: ({ kind, urlString }, { followed }) =>
    kind === 'winemaker' && followed.has(`winemaker/${urlString}`),
  GROUP: ({ kind, urlString }, { groups }) => kind === 'group' && groups.has(urlString),
  OWN: ({ author }, { details }) => author === details.urlString,
  FAVOURITES: ({ favouriteOf }, { details }) => favouriteOf.has(details.urlString),
};

/**
 * Returns the posts on a wall. A customer's wall also shows the owner's posts on other walls. The owner also sees
 * posts from their groups, and from the people and winemakers whom they follow.
 */
export function postsOn(
  { walls }: Shop,
  { kind, url }: { kind: string; url: string },
  customer: CustomerState,
  filter = '',
): WallPost[] {
  const isOwn = kind === 'customer' && url === customer.details.urlString;
  const passes = filters[filter] ?? (() => true);
  return walls.all.filter(
    (post) =>
      ((post.kind === kind && post.urlString === url) ||
        (kind === 'customer' && post.author === url) ||
        (isOwn && isInFeed(post, customer))) &&
      passes(post, customer),
  );
}

/** True if the customer follows the post's author or wall, or is a member of the group on whose wall the post is. */
function isInFeed({ author, kind, urlString }: WallPost, customer: CustomerState): boolean {
  const { followed, groups } = customer;
  return (
    followed.has(`customer/${author}`) ||
    followed.has(`${kind}/${urlString}`) ||
    (kind === 'group' && groups.has(urlString))
  );
}

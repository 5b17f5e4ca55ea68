import type { CustomerState } from '../customer_state.ts';
import { caseOf } from '../deals.ts';
import type { CustomerDetails } from '../seed/customer.ts';
import { seedGroups } from '../seed/groups.ts';
import type { Shop } from '../shop.ts';
import type { WallPost } from '../walls/wall_post.ts';

const firstCommentId = 5_000_000;

export const postIdOf = (commentId: number): number => commentId - firstCommentId;

export function wallPostRecord(post: WallPost, shop: Shop, { details }: CustomerState) {
  const me = details.urlString;
  const { author, comment, id, isPinned, kind, rating, urlString } = post;
  const ownsWall = kind === 'customer' && urlString === me;
  const group = kind === 'group' && seedGroups.find((each) => each.urlString === urlString);
  // The founder of a group can pin all posts on its wall, but only delete their own.
  const canPin = ownsWall || (group && group.startedBy === me) || false;
  const maker = shop.catalogue.makerAt(author);
  const person = personAt(shop, author);
  return {
    id,
    commentId: firstCommentId + id,
    comment,
    type: kind,
    urlString,
    wallName: nameOf(shop, urlString),
    posterUrl: author,
    posterName: nameOf(shop, author),
    posterType: maker ? 'winemaker' : 'customer',
    posterAccountType: maker ? 'Winemaker' : (person?.status ?? null),
    postedDate: post.postedAt,
    commentActivityDate: shop.walls.lastActivityOf(post),
    replyCount: shop.walls.repliesTo(post).length,
    likes: post.likedBy.size,
    liked: post.likedBy.has(me),
    iCanPost: true,
    allowPost: true,
    media: post.media.map((media, index) => ({ id: id * 10 + index, ...media })),
    productRating: rating ? { urlString, ...rating } : null,
    pinned: isPinned ?? false,
    canPin: canPin && post.parentId === undefined,
    favourite: post.favouriteOf.has(me),
    unsubscribed: post.mutedBy.has(me),
    delete: author === me || ownsWall,
  };
}

/** Returns the public data of a customer who likes a post. */
export function likerRecord(shop: Shop, url: string) {
  const { firstName, lastName, status, urlString } = personAt(shop, url)!;
  return { urlString, firstName, lastName, status };
}

function personAt({ customers }: Shop, url: string): CustomerDetails | undefined {
  return customers.find(({ details }) => details.urlString === url)?.details;
}

/** Returns the name as the back end sends it: a missing first or last name is the word "null". */
export const rawNameOf = ({ firstName, lastName }: CustomerDetails): string =>
  `${firstName} ${lastName}`;

/** Returns the name without the word "null". Empty if the customer has no name. */
export const fullNameOf = ({ firstName, lastName }: CustomerDetails): string =>
  [firstName, lastName].filter((name) => name !== 'null').join(' ');

/** Returns the name of a customer, winemaker, product, group or group deal. */
export function nameOf(shop: Shop, url: string): string {
  const person = personAt(shop, url);
  if (person) return rawNameOf(person);
  const { catalogue, deals } = shop;
  const deal = deals.find(Number(url));
  if (deal) return caseOf(deal, catalogue).name;
  const group = seedGroups.find(({ urlString }) => urlString === url);
  return catalogue.makerAt(url)?.name ?? catalogue.byUrl(url)?.name ?? group?.name ?? url;
}

import type { CustomerState } from '../customer_state.ts';
import { seedGroups } from '../seed/groups.ts';
import type { Shop } from '../shop.ts';
import type { WallPost } from '../walls/wall_post.ts';

export function wallPostRecord(post: WallPost, shop: Shop, { details }: CustomerState) {
  const me = details.urlString;
  const { author, comment, id, isPinned, kind, rating, urlString } = post;
  const isMine = author === me;
  const ownsWall = kind === 'customer' && urlString === me;
  return {
    id,
    commentId: id + 5_000_000,
    comment,
    type: kind,
    urlString,
    wallName: nameOf(shop, urlString),
    ...authorOf(shop, author),
    postedDate: post.postedAt,
    commentActivityDate: shop.walls.lastActivityOf(post),
    replyCount: shop.walls.repliesTo(post).length,
    likes: post.likedBy.size,
    liked: post.likedBy.has(me),
    iCanPost: true,
    allowPost: true,
    media: post.media.map((media, index) => ({ id: id * 10 + index, ...media })),
    productRating: rating ? { urlString, ...rating } : null,
    pinned: isPinned,
    canPin: ownsWall,
    favourite: post.favouriteOf.has(me),
    unsubscribed: post.mutedBy.has(me),
    delete: isMine || ownsWall,
  };
}

function authorOf({ catalogue, customers }: Shop, url: string) {
  const person = customers.find(({ details }) => details.urlString === url)?.details;
  const maker = catalogue.makerAt(url);
  return {
    posterUrl: url,
    posterName: person ? `${person.firstName} ${person.lastName}` : (maker?.name ?? url),
    posterType: maker ? 'winemaker' : 'customer',
    posterAccountType: maker ? 'Winemaker' : (person?.status ?? null),
  };
}

/** Whose wall it is, in words. */
function nameOf({ catalogue, customers }: Shop, url: string): string {
  const person = customers.find(({ details }) => details.urlString === url)?.details;
  if (person) return `${person.firstName} ${person.lastName}`;
  const group = seedGroups.find(({ urlString }) => urlString === url);
  return catalogue.makerAt(url)?.name ?? catalogue.byUrl(url)?.name ?? group?.name ?? url;
}

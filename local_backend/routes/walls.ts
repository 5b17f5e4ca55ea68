import { ok, refused } from '../server/reply.ts';
import { route } from '../server/route.ts';
import { wallPostRecord } from '../shop/records/wall_post_record.ts';
import type { WallKind } from '../shop/walls/wall_post.ts';

const pageSize = 20;

export const wallRoutes = [
  route('GET', 'newwall/{kind}/{url}', ({ call, customer, params, query, shop }) => {
    const before = Number(query.get('commentActivityTimestamp') ?? Infinity);
    const timeName = query.get('orderBy') === 'NEWEST' ? 'postedDate' : 'commentActivityDate';
    const posts = shop.walls
      .postsOn(params.kind as WallKind, params.url)
      .map((post) => wallPostRecord(post, shop, customer))
      .toSorted((one, other) => other[timeName] - one[timeName])
      .filter((post) => post[timeName] < before);
    const folder = `//${String(call.headers.host ?? 'localhost')}/uploads/`;
    return ok({
      wallPosts: posts.slice(0, pageSize),
      moreToLoad: posts.length > pageSize,
      allowMedia: true,
      imagePath: folder,
      videoPath: folder,
      policy: shop.uploads.policy,
      signature: shop.uploads.signature,
    });
  }),

  route('GET', 'wall/{id}/replies', ({ customer, params, shop }) => {
    const post = shop.walls.find(Number(params.id));
    if (!post) return refused(404, 'This post has been deleted.');
    return ok({
      rootPost: wallPostRecord(post, shop, customer),
      threadPosts: shop.walls.repliesTo(post).map((reply) => wallPostRecord(reply, shop, customer)),
    });
  }),
];

import { ok, Refusal, refused } from '../server/backend_response.ts';
import { route, type SignedInRequest } from '../server/route.ts';
import { likerRecord, postIdOf, wallPostRecord } from '../shop/records/wall_post_record.ts';
import { seedGroups } from '../shop/seed/groups.ts';
import type { Shop } from '../shop/shop.ts';
import { postsOn } from '../shop/walls/feed.ts';
import { customerTextToHtml } from '../shop/walls/wall_post.ts';
import type { WallKind, WallMedia, WallPost } from '../shop/walls/wall_post.ts';

const pageSize = 20;

type Request = Omit<SignedInRequest<never>, 'params'>;

export const wallRoutes = [
  route('GET', 'newwall/{kind}/{url}', ({ call, customer, params, query, shop }) => {
    checkWall(shop, params);
    const timeField = query.get('orderBy') === 'NEWEST' ? 'postedDate' : 'commentActivityDate';
    const before = Number(query.get('commentActivityTimestamp') ?? Infinity);
    const posts = postsOn(shop, params, customer, query.get('filter') ?? '')
      .map((post) => wallPostRecord(post, shop, customer))
      .toSorted((one, other) => other[timeField] - one[timeField]);
    const pinned = posts.filter((post) => post.pinned && before === Infinity);
    const others = posts.filter((post) => !post.pinned && post[timeField] < before);
    const folder = `//${String(call.headers.host ?? 'localhost')}/uploads/`;
    return ok({
      wallPosts: [...pinned, ...others.slice(0, pageSize)],
      moreToLoad: others.length > pageSize,
      allowMedia: true,
      imagePath: folder,
      videoPath: folder,
      ...shop.uploads.permission(),
    });
  }),

  route('GET', 'wall/{id}/replies', ({ customer, params, shop }) => {
    const post = find(shop, params.id);
    return ok({
      rootPost: wallPostRecord(post, shop, customer),
      threadPosts: shop.walls.repliesTo(post).map((reply) => wallPostRecord(reply, shop, customer)),
    });
  }),

  route('GET', 'wall/{id}/likes', ({ params, shop }) =>
    ok({ likers: [...find(shop, params.id).likedBy].map((url) => likerRecord(shop, url)) }),
  ),

  route('POST', 'wall/{kind}/{url}/post-comment', ({ customer, params, query, shop }) => {
    checkWall(shop, params);
    const comment = query.get('comment');
    if (!comment) return refused(400, 'Please write something first.');
    const parent = query.get('parentCommentId');
    if (params.kind === 'group' && parent === null && !customer.groups.has(params.url)) {
      return refused(403, 'Please join this group to write on its wall.');
    }
    shop.walls.add({
      kind: params.kind as WallKind,
      urlString: params.url,
      author: customer.details.urlString,
      comment: customerTextToHtml(comment),
      media: mediaOf(shop, query),
      parentId: parent === null ? undefined : find(shop, postIdOf(Number(parent))).id,
    });
    return ok();
  }),

  route('POST', 'wall/{id}/review-comment', ({ customer, params, query, shop }) => {
    const post = find(shop, params.id);
    setMark(post.likedBy, customer, query.get('like'));
    return ok({ wallPost: wallPostRecord(post, shop, customer) });
  }),

  route('PUT', 'wall/edit_wall_post', (request) => {
    const post = findOwn(request);
    const comment = request.query.get('editedComment');
    if (!comment) return refused(400, 'Please write something first.');
    post.comment = customerTextToHtml(comment);
    return ok();
  }),

  route('DELETE', 'wall/remove_wall_post', (request) => {
    request.shop.walls.remove(findOwn(request));
    return ok();
  }),

  route('POST', 'wall/wall_post_report_spam', ({ query, shop }) => {
    find(shop, query.get('wallPostId'));
    return ok();
  }),

  route('POST', 'wall/wall_post_unsubscribe', ({ customer, query, shop }) => {
    const post = find(shop, postIdOf(Number(query.get('wallCommentId'))));
    setMark(post.mutedBy, customer, query.get('subscribe') === 'true' ? 'false' : 'true');
    return ok();
  }),

  route('POST', 'wall/wall_post_set_pinned', ({ customer, query, shop }) => {
    const post = find(shop, query.get('wallPostId'));
    if (!wallPostRecord(post, shop, customer).canPin) {
      return refused(403, 'Only the owner of a wall can pin a post.');
    }
    post.isPinned = query.get('pinned') === 'true';
    return ok();
  }),

  route('POST', 'wall/wall_post_set_favourite', ({ customer, query, shop }) => {
    setMark(find(shop, query.get('wallPostId')).favouriteOf, customer, query.get('favourite'));
    return ok();
  }),
];

function find(shop: Shop, id: string | number | null): WallPost {
  const post = shop.walls.find(Number(id));
  if (!post) throw new Refusal(refused(404, 'This post has been deleted.'));
  return post;
}

function findOwn({ customer, query, shop }: Request): WallPost {
  const post = find(shop, query.get('wallPostId'));
  if (wallPostRecord(post, shop, customer).delete) return post;
  throw new Refusal(refused(403, 'This post belongs to somebody else.'));
}

function setMark(
  markedBy: Set<string>,
  { details }: Request['customer'],
  value: string | null,
): void {
  if (value === 'true') markedBy.add(details.urlString);
  else markedBy.delete(details.urlString);
}

/** Returns the photos and the film of a new post, or refuses the post if they weren't uploaded. */
function mediaOf({ uploads }: Shop, query: URLSearchParams): WallMedia[] {
  const photos = (query.get('imageKey') ?? '').split(',').filter(Boolean);
  const film = query.get('pandaVideoId') ?? '';
  const isLost = [...photos, ...(film ? [film] : [])].some((name) => !uploads.find(name));
  if (isLost) throw new Refusal(refused(400, 'We could not find your photos. Please try again.'));
  return [
    ...photos.map((mediaId) => ({ mediaType: 'IMAGE' as const, mediaId })),
    ...(film
      ? [{ mediaType: 'VIDEO' as const, mediaId: film, videoThumbnailId: film.replace('.mp4', '') }]
      : []),
  ];
}

function checkWall(
  { catalogue, customers, deals }: Shop,
  { kind, url }: { kind: string; url: string },
) {
  const exists: Record<string, boolean> = {
    customer: customers.some(({ details }) => details.urlString === url),
    winemaker: catalogue.makerAt(url) !== undefined,
    group: seedGroups.some(({ urlString }) => urlString === url),
    product: catalogue.byUrl(url) !== undefined,
    pitch: deals.find(Number(url)) !== undefined,
  };
  if (!exists[kind]) throw new Refusal(refused(404, 'There is no such wall.'));
}

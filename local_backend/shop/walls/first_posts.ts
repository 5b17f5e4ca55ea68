import { dealTalk } from '../seed/deal_talk.ts';
import { fans } from '../seed/fans.ts';
import { groupTalk } from '../seed/group_talk.ts';
import { type SeedPost, seedPosts } from '../seed/wall_posts.ts';
import { cutText, storyText } from '../seed/wall_texts.ts';
import { type WallKind, type WallPost, customerTextToHtml, wallPost } from './wall_post.ts';

const emma = 'emma-harding';
const minute = 60_000;
const hour = 60 * minute;
const firstId = 880_000;

/** Returns all posts and replies in the seed data, newest first. */
export const firstPosts = (): WallPost[] =>
  [
    // Make each post a third older than the one before, so that the wall shows ages from minutes to years.
    ...toWallPosts(seedPosts, (index) => Math.round(4 * minute * 1.33 ** index)),
    ...toWallPosts(dealTalk, (index) => (index + 1) * 51 * minute, firstId + 10_000),
    ...toWallPosts(groupTalk, (index) => (index + 1) * 3.1 * hour, firstId + 30_000),
  ].toSorted(newestFirst);

/** Returns any number of posts, for testing very long walls. */
export const manyPosts = (count: number): WallPost[] =>
  toWallPosts(
    Array.from({ length: count }, (_, index) => ({
      by: fans[index % fans.length]!.urlString,
      text: `${index + 1}. ${[storyText, cutText, 'Look at https://www.tavirwines.example/help'][index % 3]}`,
      photos: Array.from({ length: index % 4 }, (_, photo) => `post-${index}-${photo}.jpg`),
    })),
    (index) => (index + 1) * minute,
  );

const newestFirst = (one: WallPost, other: WallPost) => other.postedAt - one.postedAt;

function toWallPosts(
  posts: readonly SeedPost[],
  ageOf: (index: number) => number,
  id = firstId,
): WallPost[] {
  return posts
    .flatMap((post, index) => postWithReplies(post, id - index * 100, Date.now() - ageOf(index)))
    .toSorted(newestFirst);
}

function postWithReplies(post: SeedPost, id: number, postedAt: number): WallPost[] {
  const { by, isHtml, isLiked, likes = 0, on = `customer/${emma}`, replies = [], text } = post;
  const [kind, urlString] = on.split('/') as [WallKind, string];
  const likers = fans.slice(0, isLiked ? likes - 1 : likes).map((fan) => fan.urlString);
  const replyInterval = (Date.now() - postedAt) / (replies.length + 1);
  return [
    wallPost({
      id,
      kind,
      urlString,
      author: by,
      comment: isHtml ? text : customerTextToHtml(text),
      postedAt,
      media: mediaOf(post),
      rating: post.rating,
      isPinned: post.isPinned,
      likedBy: new Set(isLiked ? [emma, ...likers] : likers),
      favouriteOf: new Set(post.isFavourite ? [emma] : []),
      mutedBy: new Set(post.isMuted ? [emma] : []),
    }),
    ...replies.map(([author, comment], index) =>
      wallPost({
        id: id + index + 1,
        kind,
        urlString,
        author,
        comment: customerTextToHtml(comment),
        postedAt: Math.round(postedAt + replyInterval * (index + 0.5)),
        parentId: id,
      }),
    ),
  ];
}

function mediaOf({ film, photos = [] }: SeedPost): WallPost['media'] {
  return [
    ...photos.map((mediaId) => ({ mediaType: 'IMAGE' as const, mediaId })),
    ...(film
      ? [{ mediaType: 'VIDEO' as const, mediaId: film.files, videoThumbnailId: film.thumbnail }]
      : []),
  ];
}

import type { WallPost } from '../../model/wall_posts/wall_post';
import { customersLinks, linkify } from '../linkify/linkify';
import type { LinkifyElement } from '../linkify/linkify';
import { shorten } from '../linkify/shorten';

/** A longer text shows only its opening on a wall. */
const longestText = 400;
const openingLength = 350;

interface PostText {
  readonly comment: string | undefined;
  readonly whole: readonly LinkifyElement[];
  /** Only of a long text. */
  readonly opening: readonly LinkifyElement[] | undefined;
}

/** Links are looked for once in a text, however often its card scrolls by. */
const read = new WeakMap<WallPost, PostText>();

export function postText(post: WallPost): PostText {
  const known = read.get(post);
  if (known && known.comment === post.comment) return known;
  const text = post.formattedComment;
  const whole = linkify(text, { linkTypes: customersLinks });
  const opening = text.length > longestText ? shorten(whole, openingLength) : undefined;
  const found = { comment: post.comment, whole, opening };
  read.set(post, found);
  return found;
}

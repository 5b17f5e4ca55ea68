import type { WallPost } from '../../model/wall_posts/wall_post';
import { linkifyWritten } from '../linkify/linkify';
import type { LinkifyElement } from '../linkify/linkify';
import { shorten } from '../linkify/shorten';

/** A text that is longer, or has more lines, shows only its opening on a wall. */
const longest = { letters: 400, lines: 12 };
const longestOpening = { letters: 350, lines: 10 };

const lineBreaks = /\r\n|[\n\v\f\r\u2028\u2029]/g;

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
  const whole = linkifyWritten(post.comment);
  const found = { comment: post.comment, whole, opening: openingOf(whole) };
  read.set(post, found);
  return found;
}

function openingOf(whole: readonly LinkifyElement[]): readonly LinkifyElement[] | undefined {
  const text = whole.map((element) => element.text).join('');
  const lineEnds = [...text.matchAll(lineBreaks)].map(({ index }) => index);
  if (text.length <= longest.letters && lineEnds.length < longest.lines) return undefined;
  const endOfLines = lineEnds[longestOpening.lines - 1] ?? text.length;
  return shorten(whole, Math.min(longestOpening.letters, endOfLines));
}

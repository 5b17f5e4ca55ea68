import type { WallPost } from '../../model/wall_posts/wall_post';
import { linkifyCustomerText } from '../linkify/linkify';
import type { LinkifyElement } from '../linkify/linkify';
import { shorten } from '../linkify/shorten';

/** Texts that exceed one of these limits are shortened. */
const longest = { letters: 400, lines: 12 };
const longestOpening = { letters: 350, lines: 10 };

const lineBreaks = /\r\n|[\n\v\f\r\u2028\u2029]/g;

export interface WrittenText {
  readonly whole: readonly LinkifyElement[];
  /** The beginning of a long text. `undefined` for other texts. */
  readonly opening: readonly LinkifyElement[] | undefined;
}

export function readWritten(storedText: string | undefined): WrittenText {
  const whole = linkifyCustomerText(storedText);
  return { whole, opening: openingOf(whole) };
}

/** Caches each post's text with its links, because lists often render the same post again. */
const read = new WeakMap<WallPost, WrittenText & Pick<WallPost, 'comment'>>();

export function postText(post: WallPost): WrittenText {
  const { comment } = post;
  const known = read.get(post);
  if (known && known.comment === comment) return known;
  const found = { comment, ...readWritten(comment) };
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

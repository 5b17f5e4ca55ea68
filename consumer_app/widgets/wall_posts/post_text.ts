import type { WallPost } from '../../model/wall_posts/wall_post';
import { linkifyCustomerText } from '../linkify/linkify';
import type { LinkifyElement } from '../linkify/linkify';
import { shorten } from '../linkify/shorten';

/** Texts that exceed one of these limits are shortened. */
const textLimits = { letters: 400, lines: 12 };
const openingLimits = { letters: 350, lines: 10 };

const lineBreaks = /\r\n|[\n\v\f\r\u2028\u2029]/g;

export interface CustomerText {
  readonly whole: readonly LinkifyElement[];
  /** The beginning of a long text. `undefined` for other texts. */
  readonly opening: readonly LinkifyElement[] | undefined;
}

export function parseCustomerText(storedText: string | undefined): CustomerText {
  const whole = linkifyCustomerText(storedText);
  return { whole, opening: openingOf(whole) };
}

/** Caches each post's text with its links, because lists often render the same post again. */
const cache = new WeakMap<WallPost, CustomerText & Pick<WallPost, 'comment'>>();

export function postText(post: WallPost): CustomerText {
  const { comment } = post;
  const cached = cache.get(post);
  if (cached && cached.comment === comment) return cached;
  const parsed = { comment, ...parseCustomerText(comment) };
  cache.set(post, parsed);
  return parsed;
}

function openingOf(whole: readonly LinkifyElement[]): readonly LinkifyElement[] | undefined {
  const text = whole.map((element) => element.text).join('');
  const lineEnds = [...text.matchAll(lineBreaks)].map(({ index }) => index);
  if (text.length <= textLimits.letters && lineEnds.length < textLimits.lines) return undefined;
  const endOfLines = lineEnds[openingLimits.lines - 1] ?? text.length;
  return shorten(whole, Math.min(openingLimits.letters, endOfLines));
}

import type { LinkifyElement } from './linkify';

/**
 * Matches characters that belong to the emoji before them: a low surrogate, a joiner, a variation selector or a skin
 * tone. Without this, an emoji could be cut in half.
 */
const continuation = /^(?:[\udc00-\udfff]|\u200d|\ufe0f|\ud83c[\udffb-\udfff])/;

function truncate(text: string, length: number): string {
  let end = Math.min(length, text.length);
  const splitsEmoji = () =>
    continuation.test(text.slice(end, end + 2)) || text[end - 1] === '\u200d';
  while (end > 0 && splitsEmoji()) end -= 1;
  return text.slice(0, end).trimEnd();
}

/** Returns at most the first `length` characters, and "...". A link that is cut off becomes plain text. */
export function shorten(elements: readonly LinkifyElement[], length: number): LinkifyElement[] {
  let remainingLength = length;
  const shortened: LinkifyElement[] = [];
  for (const element of elements) {
    if (element.text.length >= remainingLength)
      return [...shortened, { text: `${truncate(element.text, remainingLength)}...` }];
    shortened.push(element);
    remainingLength -= element.text.length;
  }
  const last = shortened.pop();
  return [...shortened, { text: `${last?.text.trimEnd() ?? ''}...` }];
}

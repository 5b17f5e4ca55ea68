import { isolateBidi, removeBidiControls } from '../../shared/bidi_text';
import { toWebUrl } from '../../shared/link';
import { hostOf } from '../../shared/url';

interface Link {
  readonly url: string;
  readonly text: string;
}

/** Matches HTML links, including other markup inside their text. */
export const anchors = /(<a\b[^<>]*>[^<]*(?:<(?!\/?a\b)[^<]*)*<\/a>)/gi;

const attributes = /(?<![^\s"'/])([^\s"'/=]+)\s*=\s*(?:"([^"]*)|'([^']*)|([^\s"']+))/g;

/** The URL and the words of an anchor. `undefined` if it leads nowhere outside the website's pages, such as "/help". */
export function parseAnchor(anchor: string, read = (html: string) => html) {
  const [, written = '', words = ''] = /^<a([^>]*)>([^]*)<\/a>$/i.exec(anchor) ?? [];
  const href = [...written.matchAll(attributes)].find(([, name]) => /^href$/i.test(name!));
  const url = read(href?.slice(2).join('') ?? '').trim();
  return /^(https?:\/\/|mailto:)/i.test(url) ? { url, words: read(words) } : undefined;
}

/** Characters of another script among our letters. They can pass for a slash or for one of these, so no host shows them. */
const foreignCharacters = /(?<=[a-z])[^ -\u024f]|[^ -\u024f](?=[a-z])/g;

const shownHostOf = (url: string) => hostOf(toWebUrl(url)).replace(foreignCharacters, '\ufffd');

/** A bare URL reads as written. If a user name or foreign characters make it look like another host, only its host shows. */
export function linkUrl(url: string, text: string): Link {
  const host = shownHostOf(url);
  const [written = ''] = /^[^/\\?#]*/.exec(text.replace(/^https?:\/\//i, '')) ?? [];
  return { url, text: isolateBidi(written.toLowerCase() === host ? text : host) };
}

/** If the words name another host or mail address than they lead to, that one replaces them. Others stay as they are. */
export function linkWords({ url, words }: { url: string; words: string }): Link {
  const place = /^mailto:([^?]*)/i.exec(url)?.[1] ?? shownHostOf(url);
  const plainPlace = place.toLowerCase().replace(/^www\.|:\d+$/g, '');
  const shown = removeBidiControls(words);
  if (!dot.test(shown)) return { url, text: shown };
  const parts = shown.split(/(\s+)/).map((part) => ({ part, named: addressIn(part) }));
  const isTrue = parts.every(({ named }) => named === undefined || named === plainPlace);
  if (!isTrue) return { url, text: isolateBidi(place) };
  const ordered = parts.map(({ named, part }) => (named === undefined ? part : isolateBidi(part)));
  return { url, text: ordered.join('') };
}

/** A full stop, and all that `normalize` or a browser reads as one. */
const dot = /[.\u2024\u3002\ufe52\uff0e\uff61]/;

/** Invisible characters could hide an address from the search below. */
const invisible = /[\p{Cf}\ufe00-\ufe0f]/gu;

const names = /(:\/\/)?([\p{L}\p{M}\p{N}.@+_-]+)/gu;

/** The host or mail address that people read in a word, without its "www". */
function addressIn(word: string): string | undefined {
  if (!dot.test(word)) return undefined;
  const plain = word.normalize('NFKC').replace(invisible, '').replaceAll('\u3002', '.');
  for (const [, scheme, name = ''] of plain.toLowerCase().matchAll(names)) {
    const labels = name.split('.').filter((label) => label !== '');
    const address = labels.join('.');
    if (labels.length > 1 && (scheme || looksLikeAddress(address))) {
      return address.replace(/^www\./, '');
    }
  }
  return undefined;
}

/**
 * Not every word with a dot is an address: "terms.pdf" is a file, and "menu.it" lacks the blank of a new sentence. So
 * endings that are also words are missing here.
 */
const hostEnding = /\.(?:com|net|org|info|biz|xyz|co|io|uk|eu|ie|fr|au|nz|example)$/;

const looksLikeAddress = (name: string) =>
  name.startsWith('www.') ||
  name.lastIndexOf('@') > 0 ||
  hostEnding.test(name) ||
  // Letters of two scripts between two dots: some look the same.
  name.split('.').some((label) => /[a-z]/.test(label) && /[^ -\u024f]/.test(label));

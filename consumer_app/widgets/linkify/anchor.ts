import { isolateBidi, removeBidiControls } from '../../shared/bidi_text';
import { toWebUrl } from '../../shared/link';
import { hostOf } from '../../shared/url';

interface Link {
  /** `undefined` for plain text. */
  readonly url?: string;
  readonly text: string;
}

/** Matches HTML links, including other markup inside their text. */
export const anchors = /(<a\b[^<>]*>[^<]*(?:<(?!\/?a\b)[^<]*)*<\/a>)/gi;

const attributes = /(?<![^\s"'/])([^\s"'/=]+)\s*=\s*(?:"([^"]*)|'([^']*)|([^\s"']+))/g;

/**
 * Returns the URL and the words of an HTML link. Returns `undefined` unless the URL begins with "http://", "https://"
 * or "mailto:".
 */
export function parseAnchor(anchor: string, decode = (html: string) => html) {
  const [, attributeText = '', words = ''] = /^<a([^>]*)>([^]*)<\/a>$/i.exec(anchor) ?? [];
  const href = [...attributeText.matchAll(attributes)].find(([, name]) => /^href$/i.test(name!));
  const url = decode(href?.slice(2).join('') ?? '').trim();
  return /^(https?:\/\/|mailto:)/i.test(url) ? { url, words: decode(words) } : undefined;
}

/**
 * Matches non-Latin characters beside Latin letters. They can look like a slash or a Latin letter, and so disguise a
 * host.
 */
const foreignCharacters = /(?<=[a-z])[^ -\u024f]|[^ -\u024f](?=[a-z])/g;

const shownHostOf = (url: string) => hostOf(toWebUrl(url)).replace(foreignCharacters, '\ufffd');

/** Matches a host or email address with at least one letter or digit. The host of "https://me@" is empty. */
const namedTarget = /^[^:]*[\p{L}\p{N}]/u;

/**
 * Returns a plain URL and its visible text. Shows only the host if a user name or foreign characters could disguise it.
 * A URL without a host stays plain text.
 */
export function linkUrl(url: string, text: string): Link {
  const host = shownHostOf(url);
  if (!namedTarget.test(host)) return { text: url };
  const [writtenHost = ''] = /^[^/\\?#]*/.exec(text.replace(/^https?:\/\//i, '')) ?? [];
  return { url, text: isolateBidi(writtenHost.toLowerCase() === host ? text : host) };
}

/**
 * Returns the URL and the visible text of an HTML link. To prevent phishing, replaces the words with the real host or
 * email address if they name another one. If the URL has neither, such words become plain text.
 */
export function linkWords({ url, words }: { url: string; words: string }): Link {
  const target = /^mailto:([^?]*)/i.exec(url)?.[1] ?? shownHostOf(url);
  const plainTarget = target.toLowerCase().replace(/^www\.|:\d+$/g, '');
  const visibleText = removeBidiControls(words);
  if (!dot.test(visibleText)) return { url, text: visibleText };
  const parts = visibleText.split(/(\s+)/).map((part) => ({ part, address: addressIn(part) }));
  const matchesTarget = parts.every(
    ({ address }) => address === undefined || address === plainTarget,
  );
  if (!matchesTarget) {
    return namedTarget.test(target) ? { url, text: isolateBidi(target) } : { text: visibleText };
  }
  const isolated = parts.map(({ address, part }) =>
    address === undefined ? part : isolateBidi(part),
  );
  return { url, text: isolated.join('') };
}

/** A full stop, or a character that `normalize` or browsers convert to one. */
const dot = /[.\u2024\u3002\ufe52\uff0e\uff61]/;

/**
 * Invisible characters. `addressIn` removes them, since it wouldn't recognise a host or email address that contains
 * one.
 */
const invisible = /[\p{Cf}\ufe00-\ufe0f]/gu;

const addressPattern = /(:\/\/)?([\p{L}\p{M}\p{N}.@+_-]+)/gu;

/**
 * Returns the host or email address that a word seems to contain, such as "tavir.example" for "www.tavir.example/cava".
 */
function addressIn(word: string): string | undefined {
  if (!dot.test(word)) return undefined;
  const normalized = word.normalize('NFKC').replace(invisible, '').replaceAll('\u3002', '.');
  for (const [, scheme, name = ''] of normalized.toLowerCase().matchAll(addressPattern)) {
    const labels = name.split('.').filter((label) => label !== '');
    const address = labels.join('.');
    if (labels.length > 1 && (scheme || looksLikeAddress(address))) {
      return address.replace(/^www\./, '');
    }
  }
  return undefined;
}

/**
 * Matches hosts by their endings, since not every word with a dot is a host. "terms.pdf" is a file, and "menu.it" can
 * be the end of a sentence and the start of the next one.
 */
const hostEnding = /\.(?:com|net|org|info|biz|xyz|co|io|uk|eu|ie|fr|au|nz|example)$/;

const looksLikeAddress = (name: string) =>
  name.startsWith('www.') ||
  name.lastIndexOf('@') > 0 ||
  hostEnding.test(name) ||
  // Also treat a mix of Latin and other letters as a host, such as "tavir" with a Cyrillic "a": it may imitate a real
  // host.
  name.split('.').some((label) => /[a-z]/.test(label) && /[^ -\u024f]/.test(label));

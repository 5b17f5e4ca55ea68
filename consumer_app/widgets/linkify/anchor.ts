import { inOwnOrder } from '../../shared/direction_marks';
import { webAddressOf } from '../../shared/link';
import { hostOf } from '../../shared/web_address';

interface Link {
  readonly url: string;
  readonly text: string;
}

/** Words behind which a link stands, perhaps with other markup around them. */
export const anchors = /(<a\b[^<>]*>[^<]*(?:<(?!\/?a\b)[^<]*)*<\/a>)/gi;

const attributes = /(?<![^\s"'/])([^\s"'/=]+)\s*=\s*(?:"([^"]*)|'([^']*)|([^\s"']+))/g;

/** Nothing for one that leads nowhere outside the website's pages, such as "/help". */
export function readAnchor(anchor: string, read = (html: string) => html): Link | undefined {
  const [, written = '', words = ''] = /^<a([^>]*)>([^]*)<\/a>$/i.exec(anchor) ?? [];
  const href = [...written.matchAll(attributes)].find(([, name]) => /^href$/i.test(name!));
  const url = read(href?.slice(2).join('') ?? '').trim();
  return /^(https?:\/\/|mailto:)/i.test(url) ? linkTo(url, read(words)) : undefined;
}

/** What people take for an address, without its "www". */
const namedPlaces =
  /(?<!\S)(?:[a-zA-Z]+:\/\/)?(?:[wW]{3}\.)?([^\s/?#]+\.(?:[a-z]{2,}|[A-Z]{2,}))(?!\w)/g;

/** Signs of another script among our letters. They can pass for a slash or for one of these, so no host shows them. */
const foreignSigns = /(?<=[a-z])[^ -\u024f]|[^ -\u024f](?=[a-z])/g;

/** Where words name another host, or another mail address, than they lead to, that one is shown in their place. */
export function linkTo(url: string, words: string): Link {
  const [, mailAddress] = /^mailto:([^?]*)/i.exec(url) ?? [];
  const place = mailAddress ?? hostOf(webAddressOf(url)).replace(foreignSigns, '\ufffd');
  const plainPlace = place.toLowerCase().replace(/^www\.|:\d+$/g, '');
  const isTrue = [...words.matchAll(namedPlaces)].every(
    ([, named]) => named!.toLowerCase() === plainPlace,
  );
  return { url, text: inOwnOrder(isTrue ? words : place) };
}

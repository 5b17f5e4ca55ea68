export enum LinkType {
  url = 'LinkType.url',
  email = 'LinkType.email',
  ahref = 'LinkType.ahref',
}

/** In a customer's text markup is text. Otherwise a link could say that it leads to the shop, and lead elsewhere. */
export const customersLinks: readonly LinkType[] = [LinkType.url];

/** A piece of a text, with an address when it is a link. */
export interface LinkifyElement {
  readonly text: string;
  readonly url?: string;
}

interface LinkKind {
  readonly type: LinkType;
  /** Strangers write the texts, too: it must find all links without reading any part of a text again and again. */
  readonly pattern: RegExp;
  readonly read: (found: string, humanize: boolean) => LinkifyElement;
  /** Takes off what belongs to the text behind the link. */
  readonly end?: (found: string) => string;
}

/** Anchors come first, and bare addresses are looked for between them. */
const kinds: readonly LinkKind[] = [
  {
    type: LinkType.ahref,
    pattern: /<a\b[^<>]*>[^<]*<\/a>/gi,
    read: readAnchor,
  },
  {
    type: LinkType.url,
    // A quotation mark or a slash in front tells that the address is a part of something else.
    pattern: /(?:(?<!['"])https?:\/\/|(?<!\/)www\.)[^\s/$.?#"<>][^\s"<>]+/gi,
    end: withoutPunctuation,
    read: (url, humanize) => ({ url, text: humanize ? url.replace(/^https?:\/\//i, '') : url }),
  },
  {
    type: LinkType.email,
    pattern: /(?<![A-Z0-9._%+-])(?:mailto:)?[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,}/gi,
    read: (found) => {
      const address = found.replace(/^mailto:/i, '');
      return { url: `mailto:${address}`, text: address };
    },
  },
];

/** One that leads nowhere outside the website's pages, such as "/help", has no text either. */
function readAnchor(anchor: string): LinkifyElement {
  const [, attributes = '', text = ''] = /^<a([^>]*)>([^<]*)/i.exec(anchor) ?? [];
  const [, ...addresses] = /\shref\s*=\s*(?:"([^"]*)|'([^']*)|([^\s"']+))/i.exec(attributes) ?? [];
  const url = addresses.join('').trim();
  return /^(https?:\/\/|mailto:)/i.test(url) ? { url, text } : { text: '' };
}

const countOf = (text: string, sign: string) => text.split(sign).length - 1;

/** Punctuation at the end of an address belongs to its sentence, except a bracket that the address opened. */
function withoutPunctuation(address: string): string {
  let closedOutside = countOf(address, ')') - countOf(address, '(');
  let end = address.length;
  while (/[.,;:!?'"…’”»)\]]/.test(address.charAt(end - 1))) {
    if (address[end - 1] === ')') {
      if (closedOutside <= 0) break;
      closedOutside -= 1;
    }
    end -= 1;
  }
  return address.slice(0, end);
}

function cut(text: string, { end, pattern, read }: LinkKind, humanize: boolean): LinkifyElement[] {
  const elements: LinkifyElement[] = [];
  let place = 0;
  for (const { 0: match, index } of text.matchAll(pattern)) {
    const found = end?.(match) ?? match;
    elements.push({ text: text.slice(place, index) }, read(found, humanize));
    place = index + found.length;
  }
  return [...elements, { text: text.slice(place) }];
}

/** Cuts a text into plain pieces and links. */
export function linkify(
  text: string,
  {
    humanize = true,
    linkTypes = Object.values(LinkType),
  }: { humanize?: boolean; linkTypes?: readonly LinkType[] } = {},
): LinkifyElement[] {
  return kinds
    .filter(({ type }) => linkTypes.includes(type))
    .reduce<LinkifyElement[]>(
      (elements, kind) =>
        elements.flatMap((element) =>
          element.url === undefined ? cut(element.text, kind, humanize) : element,
        ),
      [{ text }],
    )
    .filter((element) => element.text !== '');
}

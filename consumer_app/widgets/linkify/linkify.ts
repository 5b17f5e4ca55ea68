export enum LinkType {
  url = 'LinkType.url',
  email = 'LinkType.email',
  ahref = 'LinkType.ahref',
}

/** A piece of a text, with an address when it is a link. */
export interface LinkifyElement {
  readonly text: string;
  readonly url?: string;
}

interface LinkKind {
  readonly type: LinkType;
  /** Matches from the start of the text to the end of its first link. */
  readonly pattern: RegExp;
  read(match: RegExpExecArray, humanize: boolean): LinkifyElement[];
}

/** The character before a bare address is text: it only tells that no markup holds the address. */
const bareAddress = (match: RegExpExecArray, text: (url: string) => string): LinkifyElement[] => {
  const url = match[2] ?? '';
  return [{ text: match[0].slice(0, -url.length) }, { url, text: text(url) }];
};

const kinds: readonly LinkKind[] = [
  {
    type: LinkType.url,
    pattern: /^([^]*?)[^'"](https?:\/\/[^\s/$.?#].[^\s]*)/i,
    read: (match, humanize) =>
      bareAddress(match, (url) => (humanize ? url.replace(/^https?:\/\//i, '') : url)),
  },
  {
    type: LinkType.url,
    pattern: /^([^]*?)[^/](www\.[^\s/$.?#].[^\s]*)/i,
    read: (match) => bareAddress(match, (url) => url),
  },
  {
    type: LinkType.email,
    pattern: /^([^]*?)(?:mailto:)?([A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,})/i,
    read: ([, before = '', address = '']) => [
      { text: before },
      { url: `mailto:${address}`, text: address },
    ],
  },
  {
    type: LinkType.ahref,
    pattern: /^([^]*?)(<a\b[^<]*)<\/a>/i,
    read([, before = '', anchor = '']) {
      const [, url, text = ''] = /(https?.*)['"]>(.*)/is.exec(anchor) ?? [];
      return url ? [{ text: before }, { url, text }] : [{ text: before }];
    },
  },
];

const everyType = Object.values(LinkType);

const countOf = (text: string, sign: string) => text.split(sign).length - 1;

/** Punctuation at the end of an address belongs to its sentence, except a bracket that the address opened. */
function withoutPunctuation(address: string): string {
  let end = address;
  while (/[.,;:!?'"…’”»)\]]$/.test(end)) {
    if (end.endsWith(')') && countOf(end, '(') === countOf(end, ')')) break;
    end = end.slice(0, -1);
  }
  return end;
}

function findFirst({ pattern, type }: LinkKind, text: string): RegExpExecArray | null {
  const match = pattern.exec(text);
  const address = match?.[2];
  if (type !== LinkType.url || !match || address === undefined) return match;
  match[2] = withoutPunctuation(address);
  match[0] = match[0].slice(0, match[0].length - address.length) + match[2];
  return match;
}

/** Cuts a text into plain pieces and links. Anchors are always read: their markup must not show. */
export function linkify(
  text: string,
  { humanize = true, linkTypes = everyType }: { humanize?: boolean; linkTypes?: LinkType[] } = {},
): LinkifyElement[] {
  const wanted = kinds.filter(({ type }) => type === LinkType.ahref || linkTypes.includes(type));
  const elements: LinkifyElement[] = [];
  // The blank gives an address at the very start the character before it that its pattern needs.
  let rest = ` ${text}`;
  while (rest !== '') {
    let first: { kind: LinkKind; match: RegExpExecArray } | undefined;
    for (const kind of wanted) {
      const match = findFirst(kind, rest);
      if (match && (!first || match[0].length < first.match[0].length)) first = { kind, match };
    }
    if (!first) {
      elements.push({ text: rest });
      break;
    }
    elements.push(...first.kind.read(first.match, humanize));
    rest = rest.slice(first.match[0].length);
  }
  const [start, ...others] = elements;
  return [{ text: start?.text.slice(1) ?? '' }, ...others].filter((element) => element.text !== '');
}

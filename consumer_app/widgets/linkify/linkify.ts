import { customerHtmlToText } from '../../model/html_text';
import { FormatService } from '../../services/format_service';
import { anchors, linkUrl, linkWords, parseAnchor } from './anchor';

export enum LinkType {
  url = 'LinkType.url',
  email = 'LinkType.email',
  ahref = 'LinkType.ahref',
}

/** A piece of a text. Only links have a `url`. */
export interface LinkifyElement {
  readonly text: string;
  readonly url?: string;
}

interface LinkKind {
  readonly type: LinkType;
  /**
   * Matches the links of this kind. Must run in linear time: texts can be written by untrusted people, and a slow
   * pattern would freeze the app.
   */
  readonly pattern: RegExp;
  readonly toElement: (linkText: string, humanize: boolean) => LinkifyElement;
  /** Removes characters at the end of the match that don't belong to the link, such as a full stop. */
  readonly trimEnd?: (linkText: string) => string;
}

/**
 * The kinds of links to find. Their order matters: HTML links first, then plain URLs and email addresses in the text
 * between them.
 */
const linkKinds: readonly LinkKind[] = [
  {
    type: LinkType.ahref,
    pattern: anchors,
    toElement(anchor) {
      const link = parseAnchor(anchor);
      return link ? linkWords(link) : { text: '' };
    },
  },
  {
    type: LinkType.url,
    // Skips URLs in HTML attributes, which follow a quotation mark. Also skips a "www." after a slash, which is inside
    // a longer URL.
    pattern: /(?:(?<!['"])https?:\/\/|(?<!\/)www\.)[^\s/$.?#"<>][^\s"<>]+/gi,
    trimEnd: withoutPunctuation,
    toElement: (url, humanize) => linkUrl(url, humanize ? url.replace(/^https?:\/\//i, '') : url),
  },
  {
    type: LinkType.email,
    pattern: /(?<![A-Z0-9._%+-])(?:mailto:)?[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,}/gi,
    toElement: (linkText) => {
      const address = linkText.replace(/^mailto:/i, '');
      return { url: `mailto:${address}`, text: address };
    },
  },
];

const countOf = (text: string, character: string) => text.split(character).length - 1;

/**
 * Removes the punctuation of the sentence from the end of a URL. Keeps a closing bracket if it was opened inside the
 * URL.
 */
function withoutPunctuation(url: string): string {
  let unopenedBrackets = countOf(url, ')') - countOf(url, '(');
  let end = url.length;
  while (/[.,;:!?'"…’”»)\]]/.test(url.charAt(end - 1))) {
    if (url[end - 1] === ')') {
      if (unopenedBrackets <= 0) break;
      unopenedBrackets -= 1;
    }
    end -= 1;
  }
  return url.slice(0, end);
}

function splitAtLinks(
  text: string,
  { trimEnd, pattern, toElement }: LinkKind,
  humanize: boolean,
): LinkifyElement[] {
  const elements: LinkifyElement[] = [];
  let textStart = 0;
  for (const { 0: match, index } of text.matchAll(pattern)) {
    const linkText = trimEnd?.(match) ?? match;
    elements.push({ text: text.slice(textStart, index) }, toElement(linkText, humanize));
    textStart = index + linkText.length;
  }
  return [...elements, { text: text.slice(textStart) }];
}

/** Splits a text into plain text and links. */
export function linkify(
  text: string,
  {
    humanize = true,
    linkTypes = Object.values(LinkType),
  }: { humanize?: boolean; linkTypes?: readonly LinkType[] } = {},
): LinkifyElement[] {
  return linkKinds
    .filter(({ type }) => linkTypes.includes(type))
    .reduce<LinkifyElement[]>(
      (elements, kind) =>
        elements.flatMap((element) =>
          element.url === undefined ? splitAtLinks(element.text, kind, humanize) : element,
        ),
      [{ text }],
    )
    .filter((element) => element.text !== '');
}

/**
 * Finds the links in a customer's text, which the back end stores as HTML. HTML that the customer has typed is escaped,
 * and stays text.
 */
export function linkifyCustomerText(storedText = ''): LinkifyElement[] {
  const decode = (html: string) => FormatService.instance().formatWritten(html);
  // The pattern has a capturing group, so `split` returns the HTML links at the odd indexes.
  const pieces = storedText.split(anchors);
  const elements = pieces.flatMap((piece, index) => {
    const link = index % 2 === 1 ? parseAnchor(piece, decode) : undefined;
    if (link) return linkWords(link);
    const text = index === 0 ? decode(piece).trimStart() : decode(piece);
    const isLast = index === pieces.length - 1;
    return linkify(isLast ? text.trimEnd() : text, { linkTypes: [LinkType.url] });
  });
  return elements.filter(({ text }) => text !== '');
}

const continuesUrl = /^(?:[\p{L}\p{N}]|<(?!br))/iu;

const withoutScheme = (url: string) => url.replace(/^https?:\/\/|\/$/gi, '');

/**
 * Returns a customer's stored text for editing. The back end accepts only plain text, so an HTML link to a website
 * becomes its words, followed by its URL in brackets. If the words are the URL, only the URL remains.
 */
export const editableText = (storedText = ''): string =>
  customerHtmlToText(
    storedText.replace(anchors, (anchor, _, index: number) => {
      const link = parseAnchor(anchor);
      if (!link) return anchor;
      const url = link.url.replace(/^mailto:([^?]*)[^]*/i, '$1');
      const showsUrl =
        withoutScheme(customerHtmlToText(link.words)) === withoutScheme(customerHtmlToText(url));
      // Add a space if text directly follows the link. Otherwise, that text would become part of the URL.
      const space = continuesUrl.test(storedText.slice(index + anchor.length)) ? ' ' : '';
      return (showsUrl ? url : `${link.words} (${url})`) + space;
    }),
  );

/** A parsed URL from outside the app, such as from a notification. Don't trust its content. */
export interface Link {
  /** Not decoded. */
  readonly path: string;
  /** The parts of the path, decoded. Empty ones are left out. */
  readonly segments: readonly string[];
  readonly queryText: string;
  readonly query: Readonly<Record<string, string>>;
}

/** Decodes "%20" and the like. Returns the text unchanged if it is not encoded correctly, such as "50% off". */
export function tryDecode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

const decodeValue = (text: string) => tryDecode(text.replaceAll('+', ' '));

function parseQuery(queryText: string): Record<string, string> {
  const pairs = queryText.split('&').filter((pair) => pair !== '');
  return Object.fromEntries(
    pairs.map((pair) => {
      const [name = '', ...value] = pair.split('=');
      return [decodeValue(name), decodeValue(value.join('='))];
    }),
  );
}

/** Parses a URL that contains "://". Returns `undefined` for any other text. */
export function parseLink(text: string): Link | undefined {
  const url = /^[a-z][a-z0-9+.-]*:\/\/[^/?#\s]*((?:\/[^?#]*)?)(?:\?([^#]*))?(?:#[^]*)?$/i.exec(
    text,
  );
  if (!url) return undefined;
  const [, path = '', queryText = ''] = url;
  const segments = path.split('/').filter((segment) => segment !== '');
  return {
    path,
    segments: segments.map(tryDecode),
    queryText,
    query: parseQuery(queryText),
  };
}

/**
 * Returns the URL of a web page, and adds "https://" if the scheme is missing. Returns `undefined` for other schemes,
 * such as "javascript:" and "mailto:", which would run code or open another app.
 */
export function toWebUrl(text: string): string | undefined {
  if (/^https?:\/\/[^/]/i.test(text)) return text;
  const hasOtherScheme = /^[a-z][a-z0-9+.-]*:(?!\d{2,5}(?:[/?#]|$))/i.test(text);
  return text === '' || hasOtherScheme ? undefined : `https://${text.replace(/^\/+/, '')}`;
}

/** Sets one query parameter, and keeps the encoding of all others. */
export function withQueryValue(url: string, name: string, value: string): string {
  const [, start = '', queryText = '', fragment = ''] =
    /^([^?#]*)(?:\?([^#]*))?(#[^]*)?$/.exec(url) ?? [];
  const others = queryText.split('&').filter((pair) => pair !== '' && pair.split('=')[0] !== name);
  return `${start}?${[...others, `${name}=${encodeURIComponent(value)}`].join('&')}${fragment}`;
}

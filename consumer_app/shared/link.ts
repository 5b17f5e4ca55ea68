/** An address that reached the app from outside. All that it says is data. */
export interface Link {
  /** As it was written. */
  readonly path: string;
  /** The path's parts, decoded. Those that are empty do not count. */
  readonly segments: readonly string[];
  readonly queryText: string;
  readonly query: Readonly<Record<string, string>>;
}

/** A sign that somebody forgot to encode stands for itself. */
export function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

const valueOf = (text: string) => decoded(text.replaceAll('+', ' '));

function valuesOf(queryText: string): Record<string, string> {
  const pairs = queryText.split('&').filter((pair) => pair !== '');
  return Object.fromEntries(
    pairs.map((pair) => {
      const [name = '', ...value] = pair.split('=');
      return [valueOf(name), valueOf(value.join('='))];
    }),
  );
}

/** Nothing for a text that is no address. */
export function readLink(text: string): Link | undefined {
  const address = /^[a-z][a-z0-9+.-]*:\/\/[^/?#\s]*((?:\/[^?#]*)?)(?:\?([^#]*))?(?:#[^]*)?$/i.exec(
    text,
  );
  if (!address) return undefined;
  const [, path = '', queryText = ''] = address;
  const segments = path.split('/').filter((segment) => segment !== '');
  return {
    path,
    segments: segments.map(decoded),
    queryText,
    query: valuesOf(queryText),
  };
}

/** A page's address, with its scheme. Nothing for what a browser would run, or hand to another app. */
export function toWebUrl(text: string): string | undefined {
  if (/^https?:\/\/[^/]/i.test(text)) return text;
  const hasOtherScheme = /^[a-z][a-z0-9+.-]*:(?!\d{2,5}(?:[/?#]|$))/i.test(text);
  return text === '' || hasOtherScheme ? undefined : `https://${text.replace(/^\/+/, '')}`;
}

/** Leaves the rest of the query as it was written. */
export function withQueryValue(address: string, name: string, value: string): string {
  const [, start = '', queryText = '', end = ''] =
    /^([^?#]*)(?:\?([^#]*))?(#[^]*)?$/.exec(address) ?? [];
  const others = queryText.split('&').filter((pair) => pair !== '' && pair.split('=')[0] !== name);
  return `${start}?${[...others, `${name}=${encodeURIComponent(value)}`].join('&')}${end}`;
}

/** An address that reached the app from outside. All that it says is data. */
export interface Link {
  readonly text: string;
  /** In lower case. */
  readonly scheme: string;
  /** As it was written. */
  readonly path: string;
  /** The path's parts, decoded. Those that are empty do not count. */
  readonly segments: readonly string[];
  readonly queryText: string;
  readonly query: Readonly<Record<string, string>>;
}

const decoded = (text: string) => decodeURIComponent(text.replaceAll('+', ' '));

function valuesOf(queryText: string): Record<string, string> {
  const pairs = queryText.split('&').filter((pair) => pair !== '');
  return Object.fromEntries(
    pairs.map((pair) => {
      const [name = '', ...value] = pair.split('=');
      return [decoded(name), decoded(value.join('='))];
    }),
  );
}

/** Nothing for a text that is no address. */
export function readLink(text: string): Link | undefined {
  const address =
    /^([a-z][a-z0-9+.-]*):\/\/[^/?#\s]*((?:\/[^?#]*)?)(?:\?([^#]*))?(?:#[^]*)?$/i.exec(text);
  if (!address) return undefined;
  const [, scheme = '', path = '', queryText = ''] = address;
  try {
    const segments = path.split('/').filter((segment) => segment !== '');
    return {
      text,
      scheme: scheme.toLowerCase(),
      path,
      segments: segments.map(decodeURIComponent),
      queryText,
      query: valuesOf(queryText),
    };
  } catch {
    return undefined;
  }
}

/** A page's address, with its scheme. Nothing for what a browser would run, or hand to another app. */
export function webAddressOf(text: string): string | undefined {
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

/**
 * Returns a URL's host and port in lower case. Ignores a user name before "@", and ends the host at a backslash.
 * Browsers do the same, so no URL can imitate our host.
 */
export const hostOf = (url: string | undefined): string =>
  (/^[a-z][a-z0-9+.-]*:\/\/([^/\\?#]*)/i.exec(url ?? '')?.[1] ?? '')
    .replace(/^.*@/, '')
    .toLowerCase();

export const schemeOf = (url: string | undefined): string =>
  /^([a-z]+):\/\//.exec(url ?? '')?.[1] ?? 'https';

type SingleValue = string | number | boolean | undefined;
type QueryValue = SingleValue | readonly SingleValue[];
export type Query = Readonly<Record<string, QueryValue>>;

const formEncoded = (value: string) =>
  encodeURIComponent(value)
    .replace(/%20/g, '+')
    .replace(/[!'()~]/g, (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`);

/** Encodes query parameters in their order: `{ a: [1, 2], b: undefined }` becomes "a=1&a=2&b". */
export function queryText(query: Query): string {
  return Object.entries(query)
    .flatMap(([name, value]) => {
      const values = Array.isArray(value)
        ? (value as readonly SingleValue[])
        : [value as SingleValue];
      return values.map((single) => {
        const text = String(single ?? '');
        return text === '' ? formEncoded(name) : `${formEncoded(name)}=${formEncoded(text)}`;
      });
    })
    .join('&');
}

/**
 * Encodes a value as one segment of a path, so that a slash or question mark in it can't change where the request goes.
 */
export const pathSegment = (value: string | number): string => encodeURIComponent(String(value));

/** A path at the back end in which all values are encoded. Create it with the tag `path`. */
export type Path = string & { readonly _path: true };

/** Encodes each value as one segment: path`wines/${productUrl}`. */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]): Path =>
  String.raw({ raw: texts }, ...values.map(pathSegment)) as Path;

/** Encodes each segment of a path, such as that of an image. Keeps the slashes between the segments. */
export const pathOfSegments = (path: string): string =>
  path.replace(/^\/+/, '').split('/').map(pathSegment).join('/');

/** Encodes the characters that aren't allowed in a path. Keeps "%", so that nothing is encoded twice. */
export const encodedPath = (path: string): string =>
  path.replace(/[^A-Za-z0-9\-._~!$&'()*+,;=:@/%]/gu, encodeURIComponent);

/**
 * True if a server or browser may resolve the URL to a different path. Such URLs have a "." or ".." segment, an encoded
 * slash, a backslash, a tab or a line break. Never send a request to such a URL. `pathSegment` can't prevent this: it
 * keeps dots, and some servers decode "%2F".
 */
export const hasPathTraversal = (url: string): boolean =>
  /\/(?:\.|%2e){1,2}(?=\/|$)|%2f|%5c|[\\\t\n\r]/i.test(url.replace(/[?#][^]*/, ''));

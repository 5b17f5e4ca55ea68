/**
 * Host and port, in lower case. A name before an "@" is no host, and browsers read a backslash as a
 * slash, so neither can make a foreign address look like ours.
 */
export const hostOf = (address: string | undefined): string =>
  (/^[a-z][a-z0-9+.-]*:\/\/([^/\\?#]*)/i.exec(address ?? '')?.[1] ?? '')
    .replace(/^.*@/, '')
    .toLowerCase();

export const schemeOf = (address: string | undefined): string =>
  /^([a-z]+):\/\//.exec(address ?? '')?.[1] ?? 'https';

type SingleValue = string | number | boolean | undefined;
type QueryValue = SingleValue | readonly SingleValue[];
export type Query = Readonly<Record<string, QueryValue>>;

const formEncoded = (value: string) =>
  encodeURIComponent(value)
    .replace(/%20/g, '+')
    .replace(/[!'()~]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`);

/** Keeps the order of the names. A list repeats its name, an absent value leaves it bare. */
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
 * One segment of a path, for slugs, codes and names that come from outside: a slash or a question
 * mark in them cannot steer the request elsewhere.
 */
export const pathSegment = (value: string | number): string => encodeURIComponent(String(value));

/** A path at the back end, whose values cannot steer the request elsewhere. */
export type Path = string & { readonly _path: true };

/** Writes a path: path`wines/${productUrl}`. Every value becomes one segment of it. */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]): Path =>
  String.raw({ raw: texts }, ...values.map(pathSegment)) as Path;

/** For paths that may hold slashes, such as those of content images. */
export const pathOfSegments = (path: string): string =>
  path.replace(/^\/+/, '').split('/').map(pathSegment).join('/');

/** Encodes what a path may not hold, and leaves what is encoded already. */
export const encodedPath = (path: string): string =>
  path.replace(/[^A-Za-z0-9\-._~!$&'()*+,;=:@/%]/gu, encodeURIComponent);

/**
 * Whether the address could lead elsewhere than it was built for: by a segment "." or "..", or by a slash within a
 * value, which servers may decode. Browsers read a backslash as a slash, too, and leave out tabs and line breaks. No
 * encoding can protect such a value, so nothing is asked for at these addresses.
 */
export const hasPathTraversal = (address: string): boolean =>
  /\/(?:\.|%2e){1,2}(?=\/|$)|%2f|%5c|[\\\t\n\r]/i.test(address.replace(/[?#][^]*/, ''));

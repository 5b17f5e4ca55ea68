import type { ukStrings } from './strings/uk';

type Texts<T> = T extends string
  ? string
  : T extends readonly string[]
    ? readonly string[]
    : { readonly [K in keyof T]: Texts<T[K]> };

/** The texts of a region that the start needs, grouped by where they are shown. */
export type StringsConfig = Texts<typeof ukStrings>;

/** Plain replacement, not by whole words: "#productTypes" is the product type followed by an s. */
export function fill(text: string, values: Readonly<Record<string, string>>): string {
  return Object.entries(values).reduce(
    (filled, [name, value]) => filled.split(`#${name}`).join(value),
    text,
  );
}

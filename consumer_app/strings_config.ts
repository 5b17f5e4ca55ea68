import type { ukStrings } from './strings/uk';

type Texts<T> = T extends string
  ? string
  : T extends readonly string[]
    ? readonly string[]
    : { readonly [K in keyof T]: Texts<T[K]> };

/** The texts of a region that the start needs, grouped by where they are shown. */
export type StringsConfig = Texts<typeof ukStrings>;

/**
 * Plain replacement, not by whole words: "#productTypes" is the product type followed by an s. An empty value
 * takes the space before it along, so that "Hi #firstName," becomes "Hi,".
 */
export function fill(text: string, values: Readonly<Record<string, string>>): string {
  return Object.entries(values).reduce((filled, [name, value]) => {
    const rest = value === '' ? filled.split(` #${name}`).join('') : filled;
    return rest.split(`#${name}`).join(value);
  }, text);
}

import type { CustomerState } from '../customer_state.ts';
import type { Shop } from '../shop.ts';
import type { AnyKind, Searchable } from './kind.ts';
import { groups, makers } from './people_kinds.ts';
import { plainText, wordsOf } from './plain_text.ts';
import { cases, otherProducts, wines } from './product_kinds.ts';
import { corrected } from './spelling.ts';

export interface SearchMatch {
  item: Searchable;
  /** How well the item matches the search, and how popular it is. */
  weight: number;
}

/**
 * All kinds of search results. If the app requests no `view`, the response lists the first kind that has results, but
 * never cases or winemakers.
 */
export const allKinds = [wines, otherProducts, groups, cases, makers];

// Caches each item's texts: the app searches at every pause in the customer's typing, in up to ten thousand items.
const plainTexts = new WeakMap<Searchable, { name: string; all: string }>();

function textsOf(item: Searchable, kind: AnyKind) {
  let texts = plainTexts.get(item);
  if (!texts) {
    const name = plainText(item.name);
    texts = {
      name,
      all:
        name +
        kind
          .textsOf(item)
          .map((text) => plainText(text ?? ''))
          .join(''),
    };
    plainTexts.set(item, texts);
  }
  return texts;
}

/**
 * Returns the items whose texts contain all searched words, best matches first. A match at the beginning of a word
 * counts more, most of all in the item's name.
 */
export function find(text: string, kind: AnyKind, shop: Shop): SearchMatch[] {
  const words = wordsOf(text);
  return kind
    .all(shop)
    .flatMap((item) => {
      const { all, name } = textsOf(item, kind);
      if (!words.every((word) => all.includes(word))) return [];
      const weights = words.map(
        (word) => Number(all.includes(` ${word}`)) + 2 * Number(name.includes(` ${word}`)),
      );
      const weight = weights.reduce((sum, each) => sum + each, 0);
      const popularity = kind.popularity(item);
      // `weight` is a whole number. Popularity adds less than 1, so that it only orders equally good matches.
      return { item, weight: weight + popularity / (popularity + 10_000) };
    })
    .toSorted((one, other) => other.weight - one.weight);
}

/** Returns the text with corrected spelling. `undefined` if it has no mistakes, or if the shop has no similar word. */
export function correctedText(text: string, shop: Shop): string | undefined {
  const vocabulary = new Set(
    allKinds.flatMap((kind) => kind.all(shop).flatMap((item) => wordsOf(textsOf(item, kind).all))),
  );
  const isKnown = (word: string) => [...vocabulary].some((known) => known.includes(word));
  const words = wordsOf(text).map((word) => (isKnown(word) ? word : corrected(word, vocabulary)));
  const correction = words.includes(undefined) ? undefined : words.join(' ');
  return correction === wordsOf(text).join(' ') ? undefined : correction;
}

/** The values that the customer has chosen for each filter. */
export type Choices = ReadonlyMap<string, readonly string[]>;

/** True if an item matches the filters that the customer has chosen. Ignores the filter with the name `except`. */
export function passes(
  item: Searchable,
  { facets, toggles }: AnyKind,
  choices: Choices,
  customer: CustomerState,
  except?: string,
): boolean {
  const chosenValues = ({ filterName }: { filterName: string }) =>
    filterName === except ? undefined : choices.get(filterName);
  return (
    facets.every((facet) => {
      const values = chosenValues(facet);
      return !values?.length || facet.valuesOf(item).some((value) => values.includes(value));
    }) && toggles.every((each) => !chosenValues(each)?.length || each.isMet(item, customer))
  );
}

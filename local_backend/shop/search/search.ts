import type { CustomerState } from '../customer_state.ts';
import type { Shop } from '../shop.ts';
import type { AnyKind, Searchable } from './kind.ts';
import { groups, makers } from './people_kinds.ts';
import { plainText, wordsOf } from './plain_text.ts';
import { cases, otherProducts, wines } from './product_kinds.ts';
import { corrected } from './spelling.ts';

export interface Found {
  item: Searchable;
  /** How well it fits what was typed. */
  weight: number;
}

/** The kinds in the order in which a search without one looks for them. */
export const allKinds = [wines, otherProducts, groups, cases, makers];

// Ten thousand items are read once, not for every letter.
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

/** Finds what holds every word, or a part of it. What begins with them comes first. */
export function find(text: string, kind: AnyKind, shop: Shop): Found[] {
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
      return { item, weight: weight + kind.popularity(item) / 10_000 };
    })
    .toSorted((one, other) => other.weight - one.weight);
}

/** What the customer meant to type, where the shop has nothing that reads like it. */
export function correctedText(text: string, shop: Shop): string | undefined {
  const vocabulary = new Set(
    allKinds.flatMap((kind) => kind.all(shop).flatMap((item) => wordsOf(textsOf(item, kind).all))),
  );
  const isKnown = (word: string) => [...vocabulary].some((known) => known.includes(word));
  const words = wordsOf(text).map((word) => (isKnown(word) ? word : corrected(word, vocabulary)));
  const meant = words.includes(undefined) ? undefined : words.join(' ');
  return meant === wordsOf(text).join(' ') ? undefined : meant;
}

/** How the customer has narrowed a search down: the wanted values of each filter. */
export type Choices = ReadonlyMap<string, readonly string[]>;

/** Whether an item passes all filters, or all but one. */
export function passes(
  item: Searchable,
  { facets, switches }: AnyKind,
  choices: Choices,
  customer: CustomerState,
  except?: string,
): boolean {
  const wanted = ({ filterName }: { filterName: string }) =>
    filterName === except ? undefined : choices.get(filterName);
  return (
    facets.every((facet) => {
      const values = wanted(facet);
      return !values?.length || facet.valuesOf(item).some((value) => values.includes(value));
    }) && switches.every((each) => !wanted(each)?.length || each.isMet(item, customer))
  );
}

import type { CustomerState } from './customer_state.ts';
import type { Item, Product } from './seed/item.ts';
import { noTaste, type StyleScore, type Taste } from './seed/tastes.ts';

/** Each style, by the name that a profile has for it: the kind of wine, and the style itself. */
const places: Record<string, [group: string, style: string]> = {
  Sparkling: ['SPARKLING', 'SPARKLING'],
  Rose: ['ROSE', 'ROSE'],
  'Fruity Red': ['RED', 'RED_FRUITY'],
  'Smooth Red': ['RED', 'RED_SMOOTH'],
  'Big Red': ['RED', 'RED_BIG'],
  'Crisp White': ['WHITE', 'WHITE_CRISP'],
  'Fruity White': ['WHITE', 'WHITE_FRUITY'],
  'Rich White': ['WHITE', 'WHITE_RICH'],
  'Sweet White': ['WHITE', 'WHITE_SWEET'],
  'Dessert & Fortified': ['DESSERT_FORTIFIED', 'DESSERT_FORTIFIED'],
};

/** The styles as profiles and recommendations call them. */
export const styleNames: Record<string, string> = Object.fromEntries(
  Object.entries(places).map(([name, [, style]]) => [style, name]),
);

type Match = Pick<Product, 'likeThis' | 'recommendationScore'>;

const effect = 0.15;
const leastLiked = 0.6;

/**
 * How well a wine suits the customer. The catalogue's scores are for the taste with which everybody begins;
 * a style that is liked better since then scores higher.
 */
export function matchOf(item: Item, { firstTaste, taste }: CustomerState): Match {
  if (item.productType === 'case') return {};
  const { likeThis, recommendationScore, wineStyle } = item;
  const change = opinionOf(taste, wineStyle) - opinionOf(firstTaste, wineStyle);
  if (change === 0 || recommendationScore === undefined) return { likeThis, recommendationScore };
  const score = Math.min(0.99, Math.max(0.05, recommendationScore + change * effect));
  return {
    recommendationScore: Math.round(score * 100) / 100,
    likeThis: score < leastLiked ? 'dislike' : 'like',
  };
}

export function opinionOf(taste: Taste | undefined, wineStyle: string | undefined): number {
  const [group = '', style = ''] = places[wineStyle ?? ''] ?? [];
  const score = taste?.wineProfile?.[group]?.[style];
  return score ? (score.CLASSIC + score.MODERN) / 2 : 0;
}

/** What a customer sent, or nothing when it is no profile. */
export function readTaste(json: Record<string, unknown>): Partial<Taste> | undefined {
  const given = Object.entries(json).filter(([key]) => key in noTaste);
  return hasOnlyScores(json['wineProfile']) ? Object.fromEntries(given) : undefined;
}

/** The old profile with all that the new one says. What is missing stays as it is, and null is none. */
export const changeTaste = (old: Taste, changes: Partial<Taste>) => changed(old, changes) as Taste;

function changed(old: unknown, changes: unknown): unknown {
  if (changes === undefined) return old;
  if (!isRecord(old) || !isRecord(changes)) return changes;
  const keys = Object.keys({ ...old, ...changes });
  return Object.fromEntries(keys.map((key) => [key, changed(old[key], changes[key])]));
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

function hasOnlyScores(wineProfile: unknown): boolean {
  const scores = Object.values(wineProfile ?? {}).flatMap((group) => Object.values(group ?? {}));
  const isScore = (value: unknown) => [-1, 0, 1, 2].includes(value as number);
  return scores.every((score) => {
    const { CLASSIC, MODERN } = (score ?? { CLASSIC: 0, MODERN: 0 }) as StyleScore;
    return isScore(CLASSIC) && isScore(MODERN);
  });
}

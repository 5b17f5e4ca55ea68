import type { Item, Product } from './seed/item.ts';
import { noTaste, type StyleScore, type Taste } from './seed/tastes.ts';

/** Where a taste profile contains the score of each wine style: the key of the group, then that of the style. */
const scoreKeys: Record<string, [group: string, style: string]> = {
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

/** The names of wine styles, by their keys in profiles and recommendations. */
export const styleNames: Record<string, string> = Object.fromEntries(
  Object.entries(scoreKeys).map(([name, [, style]]) => [style, name]),
);

export interface Taster {
  /** The customer's taste in the seed data. */
  readonly seedTaste: Taste | undefined;
  readonly taste: Taste | undefined;
}

type Match = Pick<Product, 'likeThis' | 'recommendationScore'>;

const scoreChangePerPoint = 0.15;
const minLikedScore = 0.6;

/**
 * Returns how well a wine suits the customer. This is the wine's score in the catalogue, raised or lowered if the
 * customer has changed their opinion of its style.
 */
export function matchOf(item: Item, { seedTaste, taste }: Taster): Match {
  if (item.productType === 'case') return {};
  const { likeThis, recommendationScore, wineStyle } = item;
  const change = opinionOf(taste, wineStyle) - opinionOf(seedTaste, wineStyle);
  if (change === 0 || recommendationScore === undefined) return { likeThis, recommendationScore };
  const score = Math.min(0.99, Math.max(0.05, recommendationScore + change * scoreChangePerPoint));
  return {
    recommendationScore: Math.round(score * 100) / 100,
    likeThis: score < minLikedScore ? 'dislike' : 'like',
  };
}

export function opinionOf(taste: Taste | undefined, wineStyle: string | undefined): number {
  const [group = '', style = ''] = scoreKeys[wineStyle ?? ''] ?? [];
  const score = taste?.wineProfile?.[group]?.[style];
  return score ? (score.CLASSIC + score.MODERN) / 2 : 0;
}

/** Parses a taste profile. Returns `undefined` if its scores are invalid. */
export function parseTaste(json: Record<string, unknown>): Partial<Taste> | undefined {
  const fields = Object.entries(json).filter(([key]) => key in noTaste);
  return hasOnlyScores(json['wineProfile']) ? Object.fromEntries(fields) : undefined;
}

/** Merges changes into a taste profile. Missing fields keep their value, `null` clears them. */
export const changeTaste = (old: Taste, changes: Partial<Taste>) => merge(old, changes) as Taste;

function merge(old: unknown, changes: unknown): unknown {
  if (changes === undefined) return old;
  if (!isRecord(old) || !isRecord(changes)) return changes;
  const keys = Object.keys({ ...old, ...changes });
  return Object.fromEntries(keys.map((key) => [key, merge(old[key], changes[key])]));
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

/**
 * How much a customer likes wines of a style, from -1 (dislikes them) to 2 (loves them). `CLASSIC` and `MODERN` are the
 * scores of its two variants: for reds and whites, the Old and the New World.
 */
export interface StyleScore {
  CLASSIC: number;
  MODERN: number;
}

type Group = Record<string, StyleScore | null>;

export interface Taste {
  adventurous: boolean | null;
  bottlesPerWeek: string | null;
  expertLevel: string | null;
  colourPreference: string | null;
  subStylePreference: string | null;
  spendEveryDay: string | null;
  spendSpecial: string | null;
  wineProfile: Record<string, Group | null> | null;
}

export const noTaste: Taste = {
  adventurous: null,
  bottlesPerWeek: null,
  expertLevel: null,
  colourPreference: null,
  subStylePreference: null,
  spendEveryDay: null,
  spendSpecial: null,
  wineProfile: null,
};

const score = (classic: number, modern = classic): StyleScore => ({
  CLASSIC: classic,
  MODERN: modern,
});

type Opinions = [big: number, fruity: number, smooth: number, crisp: number, fruityWhite: number];

/** Returns a taste profile from the scores of five styles. `others` is the score of all other styles. */
const tasteOf = ([big, fruity, smooth, crisp, fruityWhite]: Opinions, others: number): Taste => ({
  ...noTaste,
  subStylePreference: 'BOTH',
  wineProfile: {
    RED: { RED_BIG: score(big), RED_FRUITY: score(fruity), RED_SMOOTH: score(smooth) },
    WHITE: {
      WHITE_CRISP: score(crisp),
      WHITE_FRUITY: score(fruityWhite),
      WHITE_RICH: score(others),
      WHITE_SWEET: score(others),
    },
    ROSE: { ROSE: score(others) },
    SPARKLING: { SPARKLING: score(others) },
    DESSERT_FORTIFIED: { DESSERT_FORTIFIED: score(others) },
  },
});

/** Each customer's taste, by the customer's `urlString`. All other customers haven't taken the quiz. */
export const seedTastes: Record<string, Taste> = {
  'emma-harding': {
    adventurous: true,
    bottlesPerWeek: 'MEDIUM',
    expertLevel: 'MEDIUM',
    colourPreference: 'BOTH',
    subStylePreference: 'BOTH',
    spendEveryDay: 'LOW',
    spendSpecial: 'HIGH',
    wineProfile: {
      RED: { RED_BIG: score(-1), RED_FRUITY: score(2), RED_SMOOTH: score(2, 1) },
      WHITE: {
        WHITE_CRISP: score(1),
        WHITE_FRUITY: score(1, 2),
        WHITE_RICH: score(0),
        WHITE_SWEET: score(0, -1),
      },
      ROSE: { ROSE: score(1) },
      SPARKLING: { SPARKLING: score(2) },
      DESSERT_FORTIFIED: null,
    },
  },
  // Nora likes some wine styles, Clara loves one, Bertram dislikes all, and Yusuf has no clear opinion.
  'nora-fielding': tasteOf([-1, 1, 1, 1, 0], 0),
  'clara-whitcombe': tasteOf([-1, 0, 2, 1, 0], 0),
  'bertram-cole': tasteOf([-1, -1, -1, -1, -1], -1),
  'yusuf-demir': tasteOf([0, 0, 0, 0, 0], 0),
  // Has answered only one question of an older quiz.
  'margaret-pell': { ...noTaste, subStylePreference: 'CLASSIC' },
  'orlo-brightwell': tasteOf([2, 1, 2, 1, 0], 1),
  'priya-nair': {
    ...noTaste,
    adventurous: false,
    expertLevel: 'HIGH',
    wineProfile: {
      RED: { RED_BIG: score(2), RED_FRUITY: score(1), RED_SMOOTH: score(2) },
      WHITE: { WHITE_CRISP: null, WHITE_FRUITY: null, WHITE_RICH: null, WHITE_SWEET: null },
      ROSE: { ROSE: score(-1) },
      SPARKLING: null,
      DESSERT_FORTIFIED: null,
    },
  },
};

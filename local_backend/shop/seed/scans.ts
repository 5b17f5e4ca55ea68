/**
 * The possible results of a label scan: the names of the labels found. A name begins with the wine's `urlString`. A
 * number such as "_2" can follow, since a wine can have several labels.
 */
export const seedScans = {
  oneWine: ['marisol-vega-garnacha-2023_1'],
  several: ['tom-ashdown-bacchus-2024_1', 'wine-liked', 'corrigal-and-daughter-shiraz-2022_3'],
  nothing: [],
  twoLabelsOfOneWine: ['wine-fine_2', 'wine-fine_1'],
  oneThatIsNotSold: ['cellar-door-only-2011_1'],
} satisfies Record<string, string[]>;

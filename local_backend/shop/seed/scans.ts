/**
 * The possible results of a label scan: the `urlString` of each wine found. A number such as "_2" distinguishes several
 * labels of the same wine.
 */
export const seedScans = {
  oneWine: ['marisol-vega-garnacha-2023_1'],
  several: ['tom-ashdown-bacchus-2024_1', 'wine-liked', 'corrigal-and-daughter-shiraz-2022_3'],
  nothing: [],
  twoLabelsOfOneWine: ['wine-fine_2', 'wine-fine_1'],
  oneThatIsNotSold: ['cellar-door-only-2011_1'],
} satisfies Record<string, string[]>;

/** The company that runs the shop. All values are fictional. */
export const company = {
  legalName: 'Tavir Wines Limited',
  /** The registration number. Fictional: no real company has a number this high. */
  number: '99014207',
  postalAddress: 'Tavir Wines, The Old Cooperage, Saltmarsh Wharf, Bristol BS98 1TW',
};

/** Who is behind the shop, by law and by post. Like the telephone number, all of it is made up. */
export const company = {
  legalName: 'Tavir Wines Limited',
  /** No company has such a high one. */
  number: '99014207',
  postalAddress: 'Tavir Wines, The Old Cooperage, Saltmarsh Wharf, Bristol BS98 1TW',
};

/** The company behind the shop. All values are fictional, like the phone number. */
export const company = {
  legalName: 'Tavir Wines Limited',
  /** No company has this number: real ones are lower. */
  number: '99014207',
  postalAddress: 'Tavir Wines, The Old Cooperage, Saltmarsh Wharf, Bristol BS98 1TW',
};

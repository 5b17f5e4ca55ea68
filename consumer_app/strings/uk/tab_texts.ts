/** The tabs' first pages, until each feature has its own. */
export const tabTexts = {
  home: 'Home',
  greeting: 'Hello #firstName',
  memberSince: 'Good to have you with us. Our winemakers are busy: new bottles arrive every week.',
  searchHint: 'Search for a wine, a style or a winemaker',
  searchSoon: 'We keep what you type here until the search is ready.',
  scanText: 'Soon you can point your phone at a label here, and we tell you all about the wine.',
  account: 'Account',
  membership: 'Sorvin member',
  emailAddress: 'Signed in as #email',
};

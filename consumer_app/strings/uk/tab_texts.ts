/** The tabs' first pages, until each feature has its own. */
export const tabTexts = {
  home: 'Home',
  scanText: 'Soon you can point your phone at a label here, and we tell you all about the wine.',
  account: 'Account',
  membership: 'Sorvin member',
  emailAddress: 'Signed in as #email',
};

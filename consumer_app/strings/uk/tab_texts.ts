/** The tabs' first pages, until each feature has its own. */
export const tabTexts = {
  home: 'Home',
  account: 'Account',
  membership: 'Sorvin member',
  emailAddress: 'Signed in as #email',
};

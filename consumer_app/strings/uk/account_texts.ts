export const accountSettingsTexts = {
  title: 'Account settings',
  publicProfile: 'My public profile',
  sorvinAccount: 'My Sorvin account',
  subscriptions: 'My subscriptions',
  communicationPreferences: 'Communication preferences',
  usefulInformation: 'Useful information',
  notYou: 'Not #firstName?',
  signedInAs: 'You are signed in as #user',
};

export const appSettingsTexts = { title: 'App settings' };

export const preferencesTexts = {
  title: 'Preferences',
  optIn: 'Opt in to all direct marketing',
  optOut: 'Opt out of all direct marketing',
};

export const linkedAccountTexts = {
  link: 'Link Facebook account',
  unlink: 'Unlink Facebook account',
  linked: 'Your Facebook account has been linked',
  unlinked: 'Your Facebook account has been unlinked',
  linkingFailed: 'Facebook linking failed',
  unlinkingFailed: 'Facebook unlinking failed',
};

export const accountSettingsTexts = {
  title: 'Account settings',
  publicProfile: 'My public profile',
  sorvinAccount: 'My Sorvin account',
  subscriptions: 'My subscriptions',
  communicationPreferences: 'Communication preferences',
  usefulInformation: 'Useful information',
  notYou: 'Not #firstName?',
  you: 'you',
  signedInAs: 'You are signed in as #user',
};

export const appSettingsTexts = { title: 'App settings', wallPostOrder: 'Wall post order' };

export const detailsTexts = {
  title: 'My details',
  personTitle: 'Title',
  noTitle: 'No title',
  firstName: 'First name',
  lastName: 'Last name',
  currentEmail: 'Your current email address is:',
  newEmail: 'Enter new email',
  confirmNewEmail: 'Confirm new email',
  confirmEmail: 'Confirm email address',
  enterValidEmail: 'Enter a valid email address',
  emailsDoNotMatch: 'Email addresses do not match',
  dateOfBirth: 'Date of birth: ',
  noDateOfBirth: 'Not given',
  enterDateOfBirth: 'Please enter your date of birth.',
  contactNumber: 'Contact number',
  enterValidNumber: 'Enter a valid telephone number',
  mobileNumber: 'Mobile number',
  enterValidMobile: 'Enter a valid mobile number',
  updated: 'Your details have been updated.',
};

export const profilePhotoTexts = {
  takeOrAdd: 'Take a new photo or add from your library',
  add: 'Add',
  source: 'Where is your photo?',
  camera: 'Camera',
  photos: 'Photos',
  select: 'Select',
  updated: 'Profile picture updated',
  failed: 'Profile picture update failed',
  noCamera: 'The app may not use your camera. You can allow it in the settings of your device.',
};

export const preferencesTexts = {
  title: 'Preferences',
  optIn: 'Opt in to all direct marketing',
  optOut: 'Opt out of all direct marketing',
  notToggled: 'Unable to toggle communication preference',
  noneToggled: 'Unable to toggle all communication preferences',
};

export const linkedAccountTexts = {
  link: 'Link Facebook account',
  unlink: 'Unlink Facebook account',
  linked: 'Your Facebook account has been linked',
  unlinked: 'Your Facebook account has been unlinked',
  linkingFailed: 'Facebook linking failed',
  unlinkingFailed: 'Facebook unlinking failed',
};

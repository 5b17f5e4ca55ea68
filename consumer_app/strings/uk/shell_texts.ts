/** The dialogs that can appear above any page of the signed-in app. */
export const shellTexts = {
  done: 'Done',
  pleaseUpdate: 'Please update your app',
  continue: 'Continue',
  update: 'Update',
  sessionTimedOut: 'Your session has timed out, \nplease enter your password to continue.',
  login: 'Login',
};

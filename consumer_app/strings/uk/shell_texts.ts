/** The texts of the dialogs that `Shell` opens on top of any page. */
export const shellTexts = {
  done: 'Done',
  pleaseUpdate: 'Please update your app',
  continue: 'Continue',
  update: 'Update',
  sessionTimedOut: 'Your session has timed out, \nplease enter your password to continue.',
  login: 'Login',
};

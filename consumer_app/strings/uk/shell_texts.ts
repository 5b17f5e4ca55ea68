/** The texts of dialogs that can appear on top of any page while a customer is signed in. */
export const shellTexts = {
  done: 'Done',
  pleaseUpdate: 'Please update your app',
  continue: 'Continue',
  update: 'Update',
  sessionTimedOut: 'Your session has timed out, \nplease enter your password to continue.',
  login: 'Login',
};

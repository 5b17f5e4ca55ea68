/** Texts for signing in, for bug reports, and for errors that many requests can cause. */
export const sessionTexts = {
  greeting: 'Good to see you!',
  emailAddress: 'Email address',
  email: 'Email',
  password: 'Password',
  enterPassword: 'Enter password',
  enterValidPassword: 'Enter a valid password',
  enterValidEmail: 'Enter Valid Email',
  missingCredentials: 'Please enter your email address and password.',
  incorrectCredentials: 'Your login credentials are incorrect.',
  cannotLogInReport: "I can't login!",
  reportBug: "I'd like to report a bug!",
  unreachable: 'We could not reach our servers, please check your connection and try again.',
  unknownResult:
    'It’s not clear yet whether your change has been saved. Please check before you try again.',
  maintenance: 'Our servers are undergoing maintenance, please try again later.',
  unknownNetworkError: 'Unknown network error',
  oldVersion:
    'Your app is on an old version. Please update the app to get all the latest features and fixes.',
  facebookNotLinked: 'Sorry, we could not login with this Facebook account',
  linkFacebookFirst:
    '. You must sign in with your email address and password first before you can link your Facebook account.',
};

/** Texts for signing in by face or fingerprint. "#biometricMethod" is replaced by one of `titles`, such as "FaceID". */
export const biometricTexts = {
  security: 'Security',
  reason: 'Please authenticate using #biometricMethod',
  titles: {
    ios: { face: 'FaceID', fingerprint: 'TouchID' },
    other: { face: 'face authentication', fingerprint: 'fingerprint authentication' },
  },
  noMethod: 'No authentication method available',
  enable: 'Enable biometrics',
  secureCheckout: 'Secure checkout with #biometricMethod?',
  authenticationFailed: 'Authentication failed',
  disableTitle: 'Disable #biometricMethod checkout?',
  disableText: 'You’ll no longer be able to checkout with #biometricMethod.',
  passwordPrompt: 'Please enter your password to enable #biometricMethod',
  authenticate: 'Authenticate',
  offerTitle: 'Use #biometricMethod to checkout?',
  offerText:
    'Breeze through checkout by using #biometricMethod to log in. This setting can be changed from the App Settings page.',
  decline: "Don't use",
  accept: 'Use',
};

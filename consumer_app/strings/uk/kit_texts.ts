/** The texts of components that many pages share, such as the app bar and the password field. */
export const kitTexts = {
  back: 'Back',
  close: 'Close',
  change: 'Change',
  showPassword: 'Show password',
  hidePassword: 'Hide password',
  passwordTitle: 'Password (8+ characters)',
  eightCharacters: '8+ characters',
  oneNumeral: ' 1+ numerals',
  oneSpecialCharacter: ' 1+ special characters',
  callUs: 'Call us:',
  emailUs: 'Email us:',
};

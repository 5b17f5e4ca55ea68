/** The texts of the scan tab, and of the results of a scan. */
export const labelScanTexts = {
  title: 'Scan a bottle',
  positionLabel: 'Position the wine label in this frame',
  scan: 'Scan wine label',
  noAccess: 'Please ensure the app has access to the Camera in Settings',
  failure: 'Failure',

  noResults: "Your photo didn't return any results this time",
  tryAndRemember: 'Please try again, and remember…',
  tips: [
    'Position the entire label within the white boundary and keep the background free from clutter (a white background works best!)',
    'Move the label into an area with bright, even lighting.',
    'Positioning your #device below the label and angling it upwards can produce better results.',
  ],
  phone: 'phone',
  tablet: 'tablet',
  tryAgain: 'Try again',
  searchForName: 'Search for bottle name',

  stillNoJoy: 'Still no joy… can you give us a hand?',
  sendUsPhoto: 'Would you mind sending us your photo to help improve our label scanner?',
  yourPhoto: 'Your photo',
  send: 'Send',
  sent: 'Sent, thank you!',
  dontSend: "Don't send",

  results: 'Scan results',
  bestMatch: "Here's the best match...",
  severalMatches: 'We found multiple bottles based on your picture...',
  notThisOne: 'Not this one? Tap for more options',
  notThere: "Can't see your wine? Tap for more options",
  noMore: 'No more suggestions found, sorry!',
  moreFrom: 'More from ',
  thisWinemaker: 'this winemaker',
};

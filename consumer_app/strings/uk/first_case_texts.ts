/** The texts of the form with the settings for a new Wine Cellaro subscription. */
export const signupFormTexts = {
  bottles: 'Please send me',
  prices: 'At around',
  frequency: 'Every',
  changeAnyTime: 'Remember you can pause, skip or change your Wine Cellaro settings at any time',
};

/** Texts about the settings that the quiz suggests. Words in braces are highlighted. */
export const suggestedSettingsTexts = {
  suggestion:
    "Based on what you've told us we think {#bottles} every {#frequency} costing between {#prices} will be perfect for you.",
  adjust: 'Adjust settings',
  title: 'Adjust your settings',
  save: 'Save changes',
};

/** Texts for choosing how many bottles of each style are in a case. */
export const caseSplitTexts = {
  title: 'Choose your case split',
  save: 'Save changes',
  build: 'Build my case',
  more: 'One more #style, now #count',
  fewer: 'One fewer #style, now #count',
};

/** Texts about the first case, which customers can order when they sign up for Wine Cellaro. */
export const firstCaseTexts = {
  title: 'My first case',
  matches: 'Your wine matches',
  explore: 'Explore your case',
  nextCase: '#owner next case',
  welcomeCase: 'Wine Cellaro Welcome Case',
  chosen:
    "To get you started we've carefully chosen #quantity bottles in your price range of #prices.",
  joinWithCase: 'Join with this case',
  joinWithoutCase: 'Join without a case',
  wait: "No thanks, I'll wait #frequency",
  oneMonth: 'a month',
  refund:
    'Remember, you don’t have to take our word for it, if we send you anything you don’t like, we’ll refund you.',
  perfectCase: '#owner perfect case',
  excited:
    'We’re excited to show you your first case - built using your wine profile and containing loads of wines we think you’ll love. Tap a wine to learn more.',
  chooseSplit: 'Want more control? Choose your case split',
  worth: 'Worth #price',
};

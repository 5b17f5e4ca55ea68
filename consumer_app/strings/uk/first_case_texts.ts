/** What somebody chooses who joins Wine Cellaro. */
export const signupFormTexts = {
  bottles: 'Please send me',
  prices: 'At around',
  frequency: 'Every',
  changeAnyTime: 'Remember you can pause, skip or change your Wine Cellaro settings at any time',
};

/** The case that the settings quiz suggests. Words in braces stand out. */
export const suggestedSettingsTexts = {
  suggestion:
    "Based on what you've told us we think {#bottles} every {#frequency} costing between {#prices} will be perfect for you.",
  adjust: 'Adjust settings',
  title: 'Adjust your settings',
  save: 'Save changes',
};

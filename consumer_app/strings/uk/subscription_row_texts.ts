const instructions = 'My instructions:';
const changesWelcome = 'You can make any changes here. Tell us how many bottles you want';

/** The texts of the subscriptions on the customer's profile, with their settings. */
export const subscriptionRowTexts = {
  futureDeliveries: 'Future deliveries',
  stelvo: 'Stelvo',
  hint: 'Tap the plus for details',
  everyVintage: 'Every vintage',
  instructions,
  aboutInstructions: `${changesWelcome}, how often we should send them and at what price per bottle, and we'll do the rest.`,
  aboutReservation: "You can change the number of bottles you receive here, and we'll do the rest.",
  chooseSplit: 'Choose your own split',
  nextCase: 'Next case: due c. #date',
  email: "We'll email you before we ship your case to show you what's on the way.",
  hub: "{Visit your hub} to catch up on Orlo's live tastings, and get access to your tasting notes.",
  viewCase: 'View case',
  viewProduct: 'View product',
  skip: 'Skip case',
  postpone: 'Postpone case',
  updateDetails: 'Update delivery and payment details',
  cancel: 'Cancel',
  saved: 'Saved',
};

/** The texts of a wine plan's row. A wine plan is an older type of subscription. */
export const winePlanRowTexts = {
  title: "#name's custom Wine Cellaro case",
  titleWithoutName: 'Your custom Wine Cellaro case',
  about: `${changesWelcome} and how often we should send them, and we'll do the rest.`,
};

export const postponeSheetTexts = {
  title: 'Postpone this delivery',
  question: 'Please select the date you would like to resume this order',
  hint: 'Select the date to resume this order',
  warning: 'Once you have postponed a case, it can no longer be skipped.',
};

/** Texts for viewing and changing the next case of a subscription. */
export const nextCaseTexts = {
  title: 'My next case',
  titleOf: 'My next #subscription case',
  heading: 'Next case',
  due: 'Due c. #date',
  address: 'Delivery address',
  card: 'Payment card',
  change: 'Change',
  split: 'Case split',
  inTheCase: 'In the case',
  inYourCase: 'In your case',
  unavailable: 'Sorry, your next case is unavailable. Tap to refresh.',
  swapBottle: 'Swap your bottle',
  stickOrSwap:
    'You have a free bottle in your next #subscription case... would you like to stick or swap?',
  stickOrSwapBottle: 'You have a free bottle in your next case... would you like to stick or swap?',
  stick: "Looks great - I'll stick",
  skip: 'Skip',
  noOthers: 'There’s no other bottle to swap it for at the moment.',
};

/** Texts for the next case of a wine plan, which is an older type of subscription. */
export const winePlanCaseTexts = {
  heading: 'Your next case',
  dueOn: 'This order is due to be delivered on #date.',
  changeBy: 'Please make any changes by #date.',
  wines: 'Wines in the case...',
  aboutWines:
    'You can find the wines in your next case below. If you spot anything you don’t fancy, simply tap the refresh icon to swap it for something else.',
  unavailable: 'Your next case is unavailable, tap to reload',
  swapFor: 'Swap #bottle for a different bottle',
};

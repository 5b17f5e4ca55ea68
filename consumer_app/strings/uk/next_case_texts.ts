/** What the next case of a subscription holds, and how to change it. */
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
};

/** The same for the older plan. */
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

/** On the home tab, once a case can be looked at. */
export const nextCasePromoTexts = {
  due: 'Next case due c. #date',
  viewCase: 'View case',
  visitHub: 'Visit hub',
  vellara: {
    tag: 'VELLARA',
    ready: 'Your next Vellara case is ready to view',
    peek: 'Take a peek in the case or visit your hub for the latest tasting notes and Orlo’s live tastings.',
  },
  wineCellaro: {
    tag: 'WINE CELLARO',
    ready: 'Your next Wine Cellaro case is ready to view',
    freeBottle: 'You have a free bottle of #bottle in your next Wine Cellaro case',
    swap: 'View your case to swap your free bottle',
  },
};

/**
 * The texts of the home tab's promotion for the next case of a subscription. It appears once customers can view the
 * wines in the case, until the case is locked.
 */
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

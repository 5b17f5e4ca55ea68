/** Texts about subscriptions, such as their settings, shared by several pages. */
export const sharedSubscriptionTexts = {
  wineCellaro: 'Wine Cellaro',
  bottles: '#count bottle#plural',
  month: 'Month',
  monthly: 'Monthly',
  months: '#count Months',
  perBottle: '#range per bottle',
  nextCase: 'Next case: #date',
  nextCaseByEndOf: 'Next case: end of #date',
  selectReason: 'Please select a reason',
  tiers: { fine: 'Over £15', sweet: '£10-£15', usual: '£7-£10' },
  noFirstCase:
    "Sorry, we couldn't build you a first case that matches your chosen preferences. Please adjust your settings and try again.",
  split: {
    complete: "You've assigned all #count bottles!",
    left: "You've got #count bottle#plural left to assign.",
    tooMany: "You've got #count too many bottles.",
  },
};

/** Texts about the basket, shared by several pages. */
export const basketTexts = {
  fewLeft: 'Sorry, we only have #stock left!',
  outOfStock: 'Sorry, this is now out of stock!',
  freeDelivery: 'Free',
  defaultCostLabel: 'Market Price',
  defaultDiscountLabel: 'Sorvin Discount',
  addDelivery: 'Add delivery:',
  salesTax: 'Sales tax:',
  lessAccountBalance: 'Less account balance:',
  lessVoucher: 'Less your voucher:',
  totalToPay: 'Total to pay:',
  bottlesMissing: 'You need #count more bottle#plural to checkout.',
  ready: "You're ready to checkout.",
  readyWithBottles: 'You have #count bottle#plural in your basket, you can checkout now.',
  recommendedShelf: "Wines you'll love",
  moreFromTavirShelf: 'More from Tavir',
};

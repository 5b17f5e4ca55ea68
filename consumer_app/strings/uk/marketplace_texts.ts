/** The texts of the page about a group deal. */
export const marketplaceTexts = {
  marketPlace: 'MarketPlace',
  by: 'By #maker',
  noDeal: 'There is no group deal at present, tap to look again',

  willStartOn: 'This deal will start on:',
  days: 'Days',
  hours: 'Hours',
  minutes: 'Mins',
  timeLeft: 'Time left',

  minimum: 'Min #cases',
  maximum: 'Max #cases',
  dealIsOn: 'The deal is on, #bidsRemaining left!',
  dealNeeds: 'This deal needs #outstandingBids to activate!',
  progress: 'Bids so far',
  deliveryDate: 'Expected delivery date ',
  youHaveBid: '<a href="#address">You have bid on this</a>',

  closed: 'Marketplace closed.',
  success: 'This deal was a success!',
  saved: '#bidderCount bidders saved #savePercentage with a final selling price of #salePrice',
  missedTarget: "The deal didn't reach its target.",
  missedTargetBy: 'The deal ended #missingBids bidders short of its target of #minimumBids',

  about: 'About the deal',
  latest: 'Latest on the deal',
  commentHint: 'Post a comment or review...',

  bid: 'Bid',
  bidReceived: 'Your bid has been received!',
  bidAgain: 'Bid received! Place another?',
  aboutToBid: 'You are about to bid on #productName',
  pleaseConfirm: 'Please confirm your bid of #bid',
  confirmBid: 'Confirm bid',
};

/** The texts of the home tab, and of the items on its shelves. */
export const homeTexts = {
  title: 'Home',
  offers: 'Offers',
  buyTheseAgain: 'Would you buy these again?',
  buyThisAgain: 'Would you buy this again?',
  groupDeal: { tagText: 'MarketPlace', byMaker: 'By #maker', actionText: 'Grab it now' },
  doNotRate: 'Skip rating #name',
  shelves: {
    brandNew: 'Brand new wines',
    bestOffers: 'Best offers',
    bestSellers: 'Best sellers',
    lastChance: 'Last chance',
    moreFromTavir: 'More from Tavir',
    sweetSpot: 'Sweet spot wines',
  },
};

export const wineItemTexts = {
  nameAndWorth: '#name - worth #worth',
  match: '#match Match',
  matchLabel: 'match',
  priceAndMatch: '#price | #match',
  quantity: 'Quantity #quantity',
  no: 'No',
  yes: 'Yes',
  vote: '#answer, #name',
};

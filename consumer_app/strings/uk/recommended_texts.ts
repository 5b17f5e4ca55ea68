/** Texts for the customer's recommended wines, and for filtering them. */
export const recommendedTexts = {
  shelf: "Wines you'll love",
  allRed: 'All red',
  allWhite: 'All white',
  category: 'Category',
  wineStyle: 'Wine style',

  helpMeChoose: 'Help me choose more wines',
  picked: '#count wine#plural picked',
  filter: 'Filter',
  pick: 'Pick',
  noRecommendations: 'No recommendations, please adjust your filters',
  ready: 'Great! You have #totalNumberOfBottles \n bottles in your basket',
  readyQuestion: 'Would you like to checkout now or let \n us help you pick a few more?',
  chooseMore: 'Choose more bottles',
  applyFilters: 'Apply filters',
};

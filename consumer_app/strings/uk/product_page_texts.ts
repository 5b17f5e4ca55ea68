/** Texts for the page of a product. Other pages also show some of them, such as the page of a case. */
export const productPageTexts = {
  couldNotBeRetrieved: 'Product could not be retrieved, tap to refresh',
  fineWine: 'Fine Wine',
  byMaker: 'By #maker',
  aboutThisWine: 'About this wine',
  aboutThisProduct: 'About this product',
  meetTheWinemaker: 'Meet the winemaker',

  marketPrice: 'Market Price ',
  aboutMarketPrice: 'How we know the market price',
  now: 'Now ',
  youSave: 'You Save ',
  sorvinsSave: 'Sorvins Save ',

  tooEarlyToTell: 'Too early\nto tell',
  fewRatings: ['Less than ', '25', ' ratings'],
  ofRatings: 'of #number',
  wouldBuyItAgain: 'would buy it again',

  perfectReplacement: "We've found the perfect replacement",
  perfectReplacements: "We've found the perfect replacements",

  addToList: 'Add to list',
  favourite: 'Favourite',
  unfavourite: 'Unfavourite',
  addedToWishlist: 'Added to your wishlist',

  allergyAdvice: 'Allergy advice',
  viewAllergens: 'View Allergens',
  hideAllergens: 'Hide Allergens',
  containsSulphites: 'Contains sulphites',
  containsMilk: 'Contains milk protein',
  containsEgg: 'Contains egg protein',
  containsNuts: 'Contains nuts',
  checkTheLabel: 'Always check the label',
};

export const casePageTexts = {
  beer: 'Beer',
  preorder: 'Pre-order',
  freeDelivery: 'FREE delivery on this case',
  freeAndQuickDelivery: 'Free and Quick delivery on this case',
  quickDelivery: 'Quick Delivery on this case',
  meetTheWines: 'Meet the wines in the case...',
  meetTheBeers: 'Meet the beers in the case...',
  aboutTheCase: 'About the case',
  aboutThisPreorder: 'About this pre-order',
};

export const preorderTexts = {
  title: 'Pre-orders',
  none: 'No pre-orders available, tap to reload.',
  sorvins: 'Sorvins',
};

export const priceSheetTexts = {
  retailer: 'Tavir Wines',
  marketPriceExplained: 'We take the average of similar wines to calculate our market price',
  priceAsOf: '(As of #date)',

  aboutThisRating: 'About this rating',
  ratingExplained:
    "This rating is unique to the current vintage, at the current price. If you're interested to compare, you can see how the previous vintages were rated below…",
  vintage: 'Vintage',
  wouldBuyAgain: '% would buy again',
  tooEarlyToTell: 'Too early to tell',
  shareOfRatings: '#share% of #number',
  magnum: '(Magnum)',
};

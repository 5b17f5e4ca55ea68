/** Texts for the customer's own lists of wines. */
export const myProductsTexts = {
  titles: {
    all: 'All my wines',
    bought: "Wines I've bought",
    favourites: 'My favourites',
    rated: 'My rated wines',
    unrated: 'My unrated wines',
    wishlist: 'My wishlist',
  },
  searchHint: 'Search by grape, country...',
  emptyWishlist:
    "Add wines that catch your eye to your wishlist. Simply tap on 'Add to list' on the wine page.",
};

/** The texts of the rows that open the customer's orders, ratings and lists. */
export const myWinesTexts = {
  orderHistory: 'Order history',
  favourites: 'Favourites',
  wishlist: 'Wishlist',
  unrated: 'Unrated',
  rated: 'Rated',
  bought: 'Bought',
  all: 'View all my wines',
};

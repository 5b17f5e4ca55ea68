/** Texts for web pages inside the app. */
export const webTexts = {
  page: 'Web page',
  previousPage: 'Previous page',
  nextPage: 'Next page',
  reload: 'Reload',
  openInBrowser: 'Open in browser',
  addingToBasket: 'Adding to basket...',
  addedToBasket: 'Product added to basket!',
};

/**
 * What a product card is used for. Determines its bottom row. "Stelvo" is the reservation of each new vintage of a
 * wine.
 */
export enum ProductCardType {
  Order = 'ProductCardType.Order',
  SearchResultRecommended = 'ProductCardType.SearchResultRecommended',
  Other = 'ProductCardType.Other',
  Breakdown = 'ProductCardType.Breakdown',
  BasketConfirmation = 'ProductCardType.BasketConfirmation',
  Rated = 'ProductCardType.Rated',
  Refreshable = 'ProductCardType.Refreshable',
  PercentageMatch = 'ProductCardType.PercentageMatch',
  Stelvo = 'ProductCardType.Stelvo',
  StelvoNoRating = 'ProductCardType.StelvoNoRating',
  Swap = 'ProductCardType.Swap',
}

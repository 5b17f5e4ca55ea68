/**
 * What a product card is used for. Determines its bottom row. `Stelvo` cards show wines whose new vintages can be
 * reserved.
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

/** What was just put into the basket. */
export enum BasketProductType {
  product = 'BasketProductType.product',
  productCase = 'BasketProductType.productCase',
}

import { date, int, jsonModel, list, num, record, sparseList, text } from '../../shared/json_model';

/** A product's prices and ratings during one period. */
export class PriceRating extends jsonModel({
  listPrice: num,
  salePrice: num,
  sorvinPrice: num,
  startDate: date,
  endDate: date,
  numberOfRatings: int,
  numberOfPositiveRatings: int,
  positiveRatingPercentage: int,
  parentNumberOfRatings: int,
  parentNumberOfPositiveRatings: int,
  parentNumberOfBespokeRatings: int,
  parentNumberOfBespokePositiveRatings: int,
}) {}

const historyKeys = {
  productId: int,
  productFamilyId: int,
  productName: text,
  vintage: text,
  bottleSize: int,
};

/** The price history of one vintage. */
export class PriceRatingBreakdown extends jsonModel({
  ...historyKeys,
  prices: sparseList(record(() => PriceRating)),
}) {}

/** The price history of a product, without its other vintages. */
export class CurrentProductPricesHistory extends jsonModel({
  ...historyKeys,
  prices: list(record(() => PriceRating)),
}) {
  get validPrices(): PriceRating[] | undefined {
    return this.prices?.filter((price) => price.numberOfRatings !== 0);
  }
}

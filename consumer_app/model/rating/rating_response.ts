import { jsonModel, text } from '../../shared/json_model';

/** The response to a saved review. */
export class RatingResponse extends jsonModel({
  /** The `urlString` of a product that the customer might also like. */
  recommendedProduct: text,
  recommendedProductReason: text,
}) {}

import { jsonModel, text } from '../../shared/json_model';

/** What the back end says to a review that it has stored. */
export class RatingResponse extends jsonModel({
  /** The address of a product that the customer might like, too. */
  recommendedProduct: text,
  recommendedProductReason: text,
}) {}

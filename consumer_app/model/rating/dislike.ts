import { jsonModel, list, num, record, text } from '../../shared/json_model';

/** A reason why a customer disliked a product. */
export class DislikeOption extends jsonModel({
  /** Identifies the reason in requests to the back end. */
  type: text,
  /** The reason as shown to the customer. */
  message: text,
}) {}

export class DislikeOptionsResponse extends jsonModel({
  dislikeOptions: list(record(() => DislikeOption)),
}) {}

/** The back end's reaction to a dislike, such as a refund. */
class DislikeProduct extends jsonModel({
  /** Selects the text that the customer sees after the dislike, such as "REFUNDED" or "TOO_EXPENSIVE". */
  dislikeProductType: text,
  /** The amount that was paid back into the customer's account. */
  refund: num,
}) {}

export class DislikeRatingResponse extends jsonModel({
  dislikeProduct: record(() => DislikeProduct),
  /** The `urlString` of a product to try instead. */
  recommendedProduct: text,
  recommendedProductReason: text,
}) {}

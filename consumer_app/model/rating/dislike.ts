import { jsonModel, list, num, record, text } from '../../shared/json_model';

/** Why somebody did not like a product. */
export class DislikeOption extends jsonModel({
  /** For the back end … */
  type: text,
  /** … and for the customer. */
  message: text,
}) {}

export class DislikeOptionsResponse extends jsonModel({
  dislikeOptions: list(record(() => DislikeOption)),
}) {}

/** What the back end does about a dislike. */
class DislikeProduct extends jsonModel({
  /** Such as "REFUNDED". */
  dislikeProductType: text,
  /** How much the customer's account got back. */
  refund: num,
}) {}

export class DislikeRatingResponse extends jsonModel({
  dislikeProduct: record(() => DislikeProduct),
  /** The address of a product to try instead. */
  recommendedProduct: text,
  recommendedProductReason: text,
}) {}

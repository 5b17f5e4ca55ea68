import { int, jsonModel } from '../../shared/json_model';

/** The response to a sign-up. Without `customerSubscriptionId`, no subscription was created. */
export class PostSubscriptionResponse extends jsonModel({
  productId: int,
  customerSubscriptionId: int,
}) {}

import { int, jsonModel } from '../../shared/json_model';

/** The answer to a sign-up. Without the id there is no new subscription. */
export class PostSubscriptionResponse extends jsonModel({
  productId: int,
  customerSubscriptionId: int,
}) {}

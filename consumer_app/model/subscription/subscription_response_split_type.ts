import { int, jsonModel } from '../../shared/json_model';

/** The number of bottles of one type of wine in a `SubscriptionUpdateRequest`. */
export class SubscriptionResponseSplitType extends jsonModel({
  definedSplitTypeId: int,
  id: int,
  quantity: int,
}) {}

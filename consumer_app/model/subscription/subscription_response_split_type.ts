import { int, jsonModel } from '../../shared/json_model';

/** The number of bottles of one type of wine, in the form in which the app sends it. */
export class SubscriptionResponseSplitType extends jsonModel({
  definedSplitTypeId: int,
  id: int,
  quantity: int,
}) {}

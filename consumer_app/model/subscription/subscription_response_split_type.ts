import { int, jsonModel } from '../../shared/json_model';

/** The number of bottles of one kind, as a change of the subscription names it. */
export class SubscriptionResponseSplitType extends jsonModel({
  definedSplitTypeId: int,
  id: int,
  quantity: int,
}) {}

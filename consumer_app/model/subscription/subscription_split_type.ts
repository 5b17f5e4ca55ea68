import { int, jsonModel, record } from '../../shared/json_model';
import { SubscriptionDefinedSplitType } from './subscription_defined_split_type';

/** How many bottles of one kind the customer wants in each case. */
export class SubscriptionSplitType extends jsonModel({
  quantity: int,
  id: int,
  definedSplitType: record(() => SubscriptionDefinedSplitType),
}) {}

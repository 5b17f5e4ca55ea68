import { int, jsonModel, record } from '../../shared/json_model';
import { SubscriptionDefinedSplitType } from './subscription_defined_split_type';

/** The number of bottles of one type of wine that the customer wants in each case. */
export class SubscriptionSplitType extends jsonModel({
  quantity: int,
  id: int,
  definedSplitType: record(() => SubscriptionDefinedSplitType),
}) {}

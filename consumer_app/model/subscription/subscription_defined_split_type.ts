import { flag, int, jsonModel, text } from '../../shared/json_model';

/** A type of wine, such as "Fruity reds". Customers choose how many bottles of each type are in a case. */
export class SubscriptionDefinedSplitType extends jsonModel({
  id: int,
  code: text,
  description: text,
  editable: flag,
}) {}

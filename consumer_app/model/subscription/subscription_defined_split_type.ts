import { flag, int, jsonModel, text } from '../../shared/json_model';

/** A kind of bottle that customers can have more or fewer of: "Fruity reds". */
export class SubscriptionDefinedSplitType extends jsonModel({
  id: int,
  code: text,
  description: text,
  editable: flag,
}) {}

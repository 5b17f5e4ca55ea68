import { date, jsonModel, text } from '../../shared/json_model';

/** The day on which the cases of many customers are made up, and what has become of them. */
export class BatchRun extends jsonModel({
  /** "VISIBLE", "LOCKED" or "PENDING". */
  casesStatusCode: text,
  estimatedDeliveryRangeFrom: date,
  estimatedDeliveryRangeTo: date,
}) {}

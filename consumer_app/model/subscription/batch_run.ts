import { date, jsonModel, text } from '../../shared/json_model';

/** The status of a batch run, in which the shop assembles the next cases of many customers. */
export class BatchRun extends jsonModel({
  /** "VISIBLE" (customers can see and change their cases), "PENDING" (in preparation) or "LOCKED" (final). */
  casesStatusCode: text,
  estimatedDeliveryRangeFrom: date,
  estimatedDeliveryRangeTo: date,
}) {}

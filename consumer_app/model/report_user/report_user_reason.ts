import { flag, int, jsonModel, text } from '../../shared/json_model';

/** A reason for which a customer can be reported. */
export class ReportUserReason extends jsonModel({
  id: int,
  code: text,
  reason: text,
  active: flag,
}) {}

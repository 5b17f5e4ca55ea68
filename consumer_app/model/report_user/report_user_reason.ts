import { flag, int, jsonModel, text } from '../../shared/json_model';

export class ReportUserReason extends jsonModel({
  id: int,
  code: text,
  reason: text,
  active: flag,
}) {}

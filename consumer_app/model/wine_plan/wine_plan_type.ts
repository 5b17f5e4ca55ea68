import { int, jsonModel, text } from '../../shared/json_model';

export class WinePlanType extends jsonModel({
  description: text,
  friendlyName: text,
  id: int,
  priority: int,
  typeCode: text,
}) {}

import { int, jsonModel, record, text } from '../../shared/json_model';

export class DefaultState extends jsonModel({ stateCode: text, stateName: text }) {}

export class CustomerDetail extends jsonModel({
  id: int,
  defaultState: record(() => DefaultState),
}) {}

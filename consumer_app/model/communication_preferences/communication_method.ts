import { int, jsonModel, text } from '../../shared/json_model';

/** A way in which the retailer writes to customers, such as e-mail. */
export class CommunicationMethod extends jsonModel({
  friendlyName: text,
  name: text,
  sortOrder: int,
}) {}

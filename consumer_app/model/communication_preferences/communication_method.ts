import { int, jsonModel, text } from '../../shared/json_model';

/** A channel for messages to customers, such as email. */
export class CommunicationMethod extends jsonModel({
  friendlyName: text,
  name: text,
  sortOrder: int,
}) {}

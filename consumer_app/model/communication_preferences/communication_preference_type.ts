import { int, jsonModel, text } from '../../shared/json_model';

/** A type of message to customers, such as offers. */
export class CommunicationPreferenceType extends jsonModel({
  description: text,
  id: int,
  name: text,
}) {}

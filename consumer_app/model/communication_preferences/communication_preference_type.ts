import { int, jsonModel, text } from '../../shared/json_model';

/** A kind of message, such as offers. */
export class CommunicationPreferenceType extends jsonModel({
  description: text,
  id: int,
  name: text,
}) {}

import { flag, int, jsonModel, record } from '../../shared/json_model';
import { CommunicationMethod } from './communication_method';
import { CommunicationPreferenceType } from './communication_preference_type';

/** Whether the customer wants one type of message through one channel. */
export class CommunicationPreference extends jsonModel({
  active: flag,
  id: int,
  communicationMethod: record(() => CommunicationMethod),
  communicationPreferenceType: record(() => CommunicationPreferenceType),
}) {}

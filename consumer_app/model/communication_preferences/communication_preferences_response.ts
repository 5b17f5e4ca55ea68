import { jsonModel, record, sparseList } from '../../shared/json_model';
import { CommunicationPreference } from './communication_preference';

/**
 * The customer's communication preferences. Each inner list contains the preferences for one type of message: one for
 * each channel.
 */
export class CommunicationPreferencesResponse extends jsonModel({
  communicationPreferences: sparseList(sparseList(record(() => CommunicationPreference))),
}) {}

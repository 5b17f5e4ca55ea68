import { jsonModel, record, sparseList } from '../../shared/json_model';
import { CommunicationPreference } from './communication_preference';

/** The customer's preferences: a row for each type of message, with an entry for each channel. */
export class CommunicationPreferencesResponse extends jsonModel({
  communicationPreferences: sparseList(sparseList(record(() => CommunicationPreference))),
}) {}

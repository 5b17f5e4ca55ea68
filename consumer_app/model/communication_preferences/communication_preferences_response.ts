import { jsonModel, record, sparseList } from '../../shared/json_model';
import { CommunicationPreference } from './communication_preference';

/** A row for each kind of message, with an entry for each way to send it. */
export class CommunicationPreferencesResponse extends jsonModel({
  communicationPreferences: sparseList(sparseList(record(() => CommunicationPreference))),
}) {}

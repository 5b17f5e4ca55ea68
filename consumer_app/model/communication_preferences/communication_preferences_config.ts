import { flag, jsonModel, sparseList, text } from '../../shared/json_model';

/**
 * The groups of messages that customers can choose after an order: for each, its description and its types of message.
 */
export class CommunicationPreferencesConfig extends jsonModel({
  communityNewsCopy: text,
  communityNewsTypes: sparseList(text),
  freeSamplesCopy: text,
  freeSamplesTypes: sparseList(text),
  offersCopy: text,
  offersTypes: sparseList(text),
  introCopy: text,
  outroCopy: text,
  enabled: flag,
}) {}

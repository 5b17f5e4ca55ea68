import { flag, jsonModel, sparseList, text } from '../../shared/json_model';

/**
 * The groups of messages to which customers can subscribe after an order. Each has a description and a list of message
 * types.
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

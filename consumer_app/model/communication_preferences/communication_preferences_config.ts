import { flag, jsonModel, sparseList, text } from '../../shared/json_model';

/**
 * The texts and message types of the form that appears after an order, and asks whether the customer wants marketing
 * messages.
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

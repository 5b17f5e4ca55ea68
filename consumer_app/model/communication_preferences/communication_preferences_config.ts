import { flag, jsonModel, sparseList, text } from '../../shared/json_model';

/**
 * The texts and message types of a form that appears after an order. The form asks whether the customer wants marketing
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

import { flag, jsonModel, sparseList, text } from '../../shared/json_model';

/** The texts and message types for the question whether the customer wants marketing messages. Shown after an order. */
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

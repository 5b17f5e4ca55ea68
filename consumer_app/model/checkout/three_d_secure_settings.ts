import { flag, jsonModel, num, text } from '../../shared/json_model';

export class ThreeDSecureSettings extends jsonModel({
  allowUnenrolled: flag,
  challengeOption: text,
  /** The customer's bank has to check the card before the order. */
  enabled: flag,
  version: num,
}) {}

import { flag, jsonModel, num, text } from '../../shared/json_model';

export class ThreeDSecureSettings extends jsonModel({
  allowUnenrolled: flag,
  challengeOption: text,
  /** True if the customer's bank must check the card before the order is placed. */
  enabled: flag,
  version: num,
}) {}

import { flag, int, jsonModel, text } from '../../shared/json_model';

/** The legal limits for subscriptions in the state of an address. */
export class SubscriptionEligibility extends jsonModel({
  stateCode: text,
  stateName: text,
  subscriptionsAllowed: flag,
  /** The fewest months between two cases. */
  minFrequency: int,
  maxBottles: int,
}) {}

import { flag, int, jsonModel, text } from '../../shared/json_model';

/** The limits that the laws of an address's state set for subscriptions. */
export class SubscriptionEligibility extends jsonModel({
  stateCode: text,
  stateName: text,
  subscriptionsAllowed: flag,
  /** The fewest months between two cases. */
  minFrequency: int,
  maxBottles: int,
}) {}

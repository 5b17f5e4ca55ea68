import { flag, int, jsonModel, text } from '../../shared/json_model';

/** The terms of a subscription. Its price and dates are texts from the back end. */
export class SubscriptionProductMetadata extends jsonModel({
  id: int,
  price: text,
  nextBatchDate: text,
  successiveBatchDate: text,
  frequency: int,
  frequencyPeriod: text,
  bottleQuantity: int,
  freeBottle: flag,
  freeDelivery: flag,
}) {}

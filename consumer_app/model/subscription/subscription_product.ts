import { flag, int, jsonModel, list, num, record, text } from '../../shared/json_model';
import { SubscriptionFrequency } from './subscription_frequency';
import { SubscriptionProductMetadata } from './subscription_product_metadata';
import { SubscriptionQuantity } from './subscription_quantity';

/** The terms on which a product can be reserved: each new vintage of a wine, or the regular cases of a club. */
export class SubscriptionProduct extends jsonModel({
  bottlePrice: num,
  frequency: list(record(() => SubscriptionFrequency)),
  frequencyText: text,
  isCustomerSubscribed: flag,
  numberOfProducts: list(record(() => SubscriptionQuantity)),
  /** The id of the product family, which all vintages of a wine or a case share. */
  productIdentifier: int,
  productIdentifierTypeId: int,
  subscriptionId: int,
  subscriptionName: text,
  subscriptionProductMetadata: record(() => SubscriptionProductMetadata),
}) {}

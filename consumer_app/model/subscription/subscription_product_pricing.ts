import { flag, jsonModel, record } from '../../shared/json_model';
import { SubscriptionProductMetadata } from './subscription_product_metadata';

export class SubscriptionProductPricing extends jsonModel({
  caseProduct: flag,
  subscriptionProductMetadata: record(() => SubscriptionProductMetadata),
}) {}

import { anything, int, jsonModel, record } from '../../shared/json_model';
import { CreditCard } from '../cards/credit_card';
import { Address } from '../checkout/address';
import { Product } from '../product/product';
import { SubscriptionFrequency } from './subscription_frequency';
import { SubscriptionProductPricing } from './subscription_product_pricing';

/** The terms on which this customer could subscribe to a product. */
export class GetSubscriptionResponse extends jsonModel({
  creditCard: record(() => CreditCard),
  deliveryAddress: record(() => Address),
  frequency: record(() => SubscriptionFrequency),
  prodIdTypeId: int,
  product: record(() => Product),
  productFamilyId: int,
  productId: int,
  quantity: int,
  sendSignupOrder: anything,
  subscriptionId: int,
  subscriptionProductPricing: record(() => SubscriptionProductPricing),
}) {
  /** The date of the next batch of cases: a text from the back end, shown unchanged. */
  get formattedNextAvailableDate(): string | undefined {
    const date = this.subscriptionProductPricing?.subscriptionProductMetadata?.nextBatchDate;
    return date?.trim() ? date : undefined;
  }
}

import { flag, int, jsonModel, list, record, text } from '../../shared/json_model';
import type { Reader } from '../../shared/json_model';
import type { Address } from '../checkout/address';
import { SubscriptionDefinedSplitType } from './subscription_defined_split_type';
import { SubscriptionFrequency } from './subscription_frequency';
import { SubscriptionPricePoint } from './subscription_price_point';
import { SubscriptionProductPricing } from './subscription_product_pricing';
import { SubscriptionQuantity } from './subscription_quantity';

// TypeScript can't infer the type of this parser, since subscriptions and their attributes contain each other.
const subscription: Reader<Subscription> = record(() => Subscription);

/** The rules of a subscription, such as whether cases can be skipped. */
class SubscriptionAttributes extends jsonModel({
  id: int,
  subscription,
  stateCode: text,
  dontRecommend: flag,
  freeProductMinimumQuantity: int,
  freeProductMembership: flag,
  freeProductIncludeInCase: flag,
  allowSkip: flag,
  allowPostpone: flag,
  allowProductSwap: flag,
  allowSendEarly: flag,
  allowShowNextCase: flag,
  allowDefinedSplitType: flag,
  allowDoubleUp: flag,
  allowTryBeforeYouBuy: flag,
  allowSignupVoucher: flag,
  allowSignupProduct: flag,
  freeDelivery: flag,
  previewCase: flag,
  sendOrderConfirmation: flag,
  orderSourceRequired: flag,
  sendNow: flag,
  canSetOnNextBatchRun: flag,
  caseBuilderProductQuantity: int,
  singleCustomerSubscription: flag,
  sorvinOnly: flag,
}) {}

/** A subscription as it is offered to all customers, with its options. */
export class Subscription extends jsonModel({
  id: int,
  subscriptionFrequencies: list(record(() => SubscriptionFrequency)),
  subscriptionNumberOfProducts: list(record(() => SubscriptionQuantity)),
  pricePoints: list(record(() => SubscriptionPricePoint)),
  definedSplitTypes: list(record(() => SubscriptionDefinedSplitType)),
  isCustomerSubscribed: flag,
  subscriptionProductPricing: list(record(() => SubscriptionProductPricing)),
  subscriptionAttributes: record(() => SubscriptionAttributes),
}) {
  get defaultPricePointId(): number | undefined {
    return this.pricePoints?.[0]?.id;
  }

  /** The date of the next batch of cases: a text from the back end, shown unchanged. */
  get nextBatchDate(): string | undefined {
    return (
      this.subscriptionProductPricing?.[0]?.subscriptionProductMetadata?.nextBatchDate || undefined
    );
  }

  /** Returns the frequencies allowed for this delivery address, or all frequencies if no limit is known. */
  frequenciesForAddress(address: Address | undefined): SubscriptionFrequency[] | undefined {
    const minFrequency = address?.subscriptionEligibility?.minFrequency;
    if (minFrequency === undefined) return this.subscriptionFrequencies;
    return this.subscriptionFrequencies?.filter(({ frequency = 0 }) => frequency >= minFrequency);
  }

  quantitiesForAddress(address: Address | undefined): SubscriptionQuantity[] | undefined {
    const maxBottles = address?.subscriptionEligibility?.maxBottles;
    if (maxBottles === undefined) return this.subscriptionNumberOfProducts;
    return this.subscriptionNumberOfProducts?.filter(
      ({ quantity = Infinity }) => quantity <= maxBottles,
    );
  }

  defaultFrequency(address: Address | undefined): number | undefined {
    return this.frequenciesForAddress(address)?.[0]?.frequency;
  }

  defaultQuantity(address: Address | undefined): number | undefined {
    return this.quantitiesForAddress(address)?.[0]?.quantity;
  }

  /**
   * Returns `frequency` if it is one of `frequencies`, else the smallest of these. Without `frequencies`, returns
   * `frequency`.
   */
  correctedFrequency(
    frequencies: readonly SubscriptionFrequency[] = [],
    frequency?: number,
  ): number | undefined {
    const allowed = frequencies.flatMap((each) => each.frequency ?? []);
    return allowed.length === 0 || isIn(allowed, frequency) ? frequency : Math.min(...allowed);
  }

  /**
   * Returns `quantity` if it is one of `quantities`, else the largest of these. Without `quantities`, returns
   * `quantity`.
   */
  correctedQuantity(
    quantities: readonly SubscriptionQuantity[] = [],
    quantity?: number,
  ): number | undefined {
    const allowed = quantities.flatMap((each) => each.quantity ?? []);
    return allowed.length === 0 || isIn(allowed, quantity) ? quantity : Math.max(...allowed);
  }
}

const isIn = (values: readonly number[], value: number | undefined) =>
  value !== undefined && values.includes(value);

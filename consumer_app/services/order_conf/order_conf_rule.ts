import type { Product } from '../../model/product/product';
import type { SubscriptionUpsellProduct } from '../../model/subscription/subscription_upsell_product';
import type { SubscriptionProduct } from '../../model/subscription/subscription_product';

/** What the customer is offered after an order. `Svo` stands for reservations of each new vintage. */
export enum OrderConfRuleType {
  None = 'OrderConfRuleType.None',
  CommsPrefOptIn = 'OrderConfRuleType.CommsPrefOptIn',
  IncreaseSorvinPaymentAmount = 'OrderConfRuleType.IncreaseSorvinPaymentAmount',
  SvoUpsell = 'OrderConfRuleType.SvoUpsell',
  CaseSvoUpsell = 'OrderConfRuleType.CaseSvoUpsell',
  WineCellaroUpsell = 'OrderConfRuleType.WineCellaroUpsell',
}

export type OrderConfRule =
  | {
      type:
        | OrderConfRuleType.None
        | OrderConfRuleType.CommsPrefOptIn
        | OrderConfRuleType.WineCellaroUpsell;
    }
  | {
      type: OrderConfRuleType.IncreaseSorvinPaymentAmount;
      /** The monthly payments that the customer can choose from. */
      amounts: readonly number[];
    }
  | {
      type: OrderConfRuleType.SvoUpsell;
      product: Product | undefined;
      /** The terms for reserving each new vintage of the product. */
      subscription: SubscriptionProduct | undefined;
    }
  | { type: OrderConfRuleType.CaseSvoUpsell; upsellProduct: SubscriptionUpsellProduct };

export const noRule: OrderConfRule = { type: OrderConfRuleType.None };

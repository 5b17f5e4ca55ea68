import type { CaseSvoUpsellTemplate } from './case_svo_upsell_template';

/** The case club that is offered after an order. */
export interface SubscriptionUpsellProduct {
  readonly upsellTemplate: CaseSvoUpsellTemplate;
  readonly productIdentifier: number;
  readonly productName?: string;
  readonly subscriptionId?: number;
}

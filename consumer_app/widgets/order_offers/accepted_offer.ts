import type { Address } from '../../model/checkout/address';
import type { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import type { CaseSvoUpsellContent } from '../../model/subscription/case_svo_upsell_content';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';

/**
 * An offer that the customer has accepted after an order. `svo` reserves each new vintage of a wine, and `club`
 * delivers a case regularly.
 */
export type AcceptedOffer =
  | { readonly type: 'svo'; readonly productName: string }
  | { readonly type: 'club'; readonly content: CaseSvoUpsellContent }
  | {
      readonly type: 'wineCellaro';
      readonly subscriptionWines: SubscriptionWinesResponse | undefined;
      readonly address: Address | undefined;
    }
  | { readonly type: 'payment'; readonly newMonthlyPayment: number };

/** The props of the pages that make an offer after an order. These pages look like letters. */
export interface OfferPageProps<Offer> {
  readonly orderPlacedResponse: OrderPlacedResponse;
  readonly offer: Offer;
  /** The location from which the letter was opened, for analytics. */
  readonly eventPath: string;
}

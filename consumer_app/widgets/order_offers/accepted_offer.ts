import type { Address } from '../../model/checkout/address';
import type { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import type { CaseSvoUpsellContent } from '../../model/subscription/case_svo_upsell_content';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';

/**
 * An offer that the customer has accepted after an order. With `svo`, the shop reserves each new vintage of a wine for
 * them. With `club`, they regularly get a case.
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

/** The props of the pages that make an offer after an order. Most of these pages look like letters. */
export interface OfferPageProps<Offer> {
  readonly orderPlacedResponse: OrderPlacedResponse;
  readonly offer: Offer;
  /** The place in the app from which the offer's page was opened, for analytics. */
  readonly eventPath: string;
}

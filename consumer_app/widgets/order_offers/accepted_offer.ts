import type { Address } from '../../model/checkout/address';
import type { OrderPlacedResponse } from '../../model/checkout/order_placed_response';
import type { CaseSvoUpsellContent } from '../../model/subscription/case_svo_upsell_content';
import type { SubscriptionWinesResponse } from '../../model/subscription/subscription_wines_response';

/** What the customer has taken of the offers after an order, for the thanks on its confirmation. */
export type AcceptedOffer =
  | { readonly type: 'svo'; readonly productName: string }
  | { readonly type: 'club'; readonly content: CaseSvoUpsellContent }
  | {
      readonly type: 'wineCellaro';
      readonly subscriptionWines: SubscriptionWinesResponse | undefined;
      readonly address: Address | undefined;
    }
  | { readonly type: 'payment'; readonly newMonthlyPayment: number };

/** What every letter after an order gets. */
export interface LetterProps<Offer> {
  readonly orderPlacedResponse: OrderPlacedResponse;
  readonly offer: Offer;
  /** Who has opened it, for analytics. */
  readonly eventPath: string;
}

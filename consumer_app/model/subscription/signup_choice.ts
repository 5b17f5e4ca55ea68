import type { CreditCard } from '../cards/credit_card';
import type { Address } from '../checkout/address';
import type { WineCellaroCart } from '../checkout/wine_cellaro_cart';
import type { DynamicCase } from './dynamic_case';
import type { SubscriptionPricePoint } from './subscription_price_point';
import type { SubscriptionWinesResponse } from './subscription_wines_response';

/** The settings for a new subscription: bottles per case, months between two cases, and a price range. */
export interface SignupChoice {
  readonly quantity: number;
  readonly frequency: number;
  readonly pricePoint: SubscriptionPricePoint;
}

/**
 * A first case that customers can order when they subscribe, with its price. The shop sends it right after the sign-up.
 */
export interface FirstCaseChoice {
  readonly firstCase: DynamicCase;
  readonly tempCart: WineCellaroCart;
}

/** A new subscription, with its delivery address and card. */
export interface NewSubscription {
  /**
   * The new subscription with its next case. If the case fails to load, this only contains the subscription, or is
   * `undefined`.
   */
  readonly subscriptionWines?: SubscriptionWinesResponse | undefined;
  readonly address?: Address | undefined;
  readonly card?: CreditCard | undefined;
  /** True if the shop sends a first case right after the sign-up. Its price can be unknown. */
  readonly hasFirstCase?: boolean | undefined;
}

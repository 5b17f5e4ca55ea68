import type { CreditCard } from '../cards/credit_card';
import type { Address } from '../checkout/address';
import type { WineCellaroCart } from '../checkout/wine_cellaro_cart';
import type { DynamicCase } from './dynamic_case';
import type { SubscriptionPricePoint } from './subscription_price_point';
import type { SubscriptionWinesResponse } from './subscription_wines_response';

/** How many bottles somebody wants, how many months apart, and in which range of prices. */
export interface SignupChoice {
  readonly quantity: number;
  readonly frequency: number;
  readonly pricePoint: SubscriptionPricePoint;
}

/** The case that comes at once, with what it costs. */
export interface FirstCaseChoice {
  readonly firstCase: DynamicCase;
  readonly tempCart: WineCellaroCart;
}

/** A subscription that has just begun, where its cases go, and who pays for them. */
export interface NewSubscription {
  /** Absent when the next case did not load. */
  readonly subscriptionWines?: SubscriptionWinesResponse | undefined;
  readonly address?: Address | undefined;
  readonly card?: CreditCard | undefined;
  /** Also when its price is not known. */
  readonly hasFirstCase?: boolean | undefined;
}

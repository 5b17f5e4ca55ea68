import type { WineCellaroCart } from '../checkout/wine_cellaro_cart';
import type { DynamicCase } from './dynamic_case';
import type { SubscriptionPricePoint } from './subscription_price_point';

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

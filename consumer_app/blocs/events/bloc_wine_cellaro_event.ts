import type { SubscriptionPricePoint } from '../../model/subscription/subscription_price_point';
import type { SubscriptionSplitType } from '../../model/subscription/subscription_split_type';
import { BlocEvent } from '../bloc_event_state_base';

/** Has the shop assemble a first case for a new subscriber, and loads it with its price. */
export class WineCellaroEventFetchFirstCase extends BlocEvent {
  protected readonly _kind = 'fetchFirstCase';

  constructor(
    readonly caseSize: number,
    readonly pricePoint: SubscriptionPricePoint,
    /** How many bottles of each kind the case contains. If missing, the shop decides. */
    readonly caseSplit?: readonly SubscriptionSplitType[],
  ) {
    super();
  }
}

export type WineCellaroEvent = WineCellaroEventFetchFirstCase;

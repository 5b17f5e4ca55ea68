import type { SubscriptionPricePoint } from '../../model/subscription/subscription_price_point';
import type { SubscriptionSplitType } from '../../model/subscription/subscription_split_type';
import { BlocEvent } from '../bloc_event_state_base';

/** Has a first case put together, with what it costs. */
export class WineCellaroEventFetchFirstCase extends BlocEvent {
  protected readonly _kind = 'fetchFirstCase';

  constructor(
    readonly caseSize: number,
    readonly pricePoint: SubscriptionPricePoint,
    /** Without it the shop chooses how many bottles of each kind there are. */
    readonly caseSplit?: readonly SubscriptionSplitType[],
  ) {
    super();
  }
}

export type WineCellaroEvent = WineCellaroEventFetchFirstCase;

import type { Pitch } from '../../model/marketplace/pitch';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads the deal that the shop shows first, if there is one. */
export class MarketplaceEventFetchLatest extends BlocEvent {
  protected readonly _kind = 'fetchLatest';
}

export class MarketplaceEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  /** `isSilent`: it has begun or ended, and the customer has asked for nothing. */
  constructor(
    readonly pitchId: number,
    readonly isSilent = false,
  ) {
    super();
  }
}

/** The customer has confirmed a bid for one case. */
export class MarketplaceEventBid extends BlocEvent {
  protected readonly _kind = 'bid';

  constructor(readonly pitch: Pitch) {
    super();
  }
}

export type MarketplaceEvent =
  | MarketplaceEventFetchLatest
  | MarketplaceEventFetch
  | MarketplaceEventBid;

import type { Pitch } from '../../model/marketplace/pitch';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads the group deal that the shop features, if there is one. */
export class MarketplaceEventFetchLatest extends BlocEvent {
  protected readonly _kind = 'fetchLatest';
}

export class MarketplaceEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  /**
   * `pitchId` is the id of the group deal. Set `isSilent` for the automatic reload when the deal begins or ends: a
   * failure then shows no error dialog.
   */
  constructor(
    readonly pitchId: number,
    readonly isSilent = false,
  ) {
    super();
  }
}

/** Places a bid for one case. Sent when the customer has confirmed the bid. */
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

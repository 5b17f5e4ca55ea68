import type { Maker } from '../../model/product/maker';
import { BlocEvent } from '../bloc_event_state_base';

export class WinemakerDetailEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(
    readonly winemakerUrl: string,
    readonly loadProducts: boolean,
  ) {
    super();
  }
}

/**
 * Follows or unfollows a winemaker. Contains the new value instead of toggling the current one, so that a retry doesn't
 * undo the change.
 */
export class WinemakerDetailEventFollow extends BlocEvent {
  protected readonly _kind = 'follow';

  constructor(
    readonly maker: Maker,
    readonly isFollowed: boolean,
  ) {
    super();
  }
}

export type WinemakerDetailEvent = WinemakerDetailEventFetch | WinemakerDetailEventFollow;

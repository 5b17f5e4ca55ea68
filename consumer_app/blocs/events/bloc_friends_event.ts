import type { Buddy } from '../../model/buddy';
import { BlocEvent } from '../bloc_event_state_base';

export enum FriendsEventFetchType {
  CustomersIFollow,
  CustomersWhoFollowMe,
  WinemakersIFollow,
}

/**
 * Switches to one of the lists of friends, and loads it. If this list is already selected, only retries a failed load.
 */
export class FriendsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly type: FriendsEventFetchType) {
    super();
  }
}

/** Loads the next page of the list, or retries the one that failed. */
export class FriendsEventFetchNextPage extends BlocEvent {
  protected readonly _kind = 'fetchNextPage';
}

/**
 * Sent when the customer returns to the list. Reloads it if they have followed or unfollowed anyone on another page.
 */
export class FriendsEventReturn extends BlocEvent {
  protected readonly _kind = 'return';
}

/**
 * Follows or unfollows a customer or a winemaker. Contains the new value instead of toggling the current one, so that a
 * retry doesn't undo the change.
 */
export class FriendsEventFollow extends BlocEvent {
  protected readonly _kind = 'follow';

  constructor(
    readonly buddy: Buddy,
    readonly isFollowed: boolean,
  ) {
    super();
  }
}

export type FriendsEvent =
  | FriendsEventFetch
  | FriendsEventFetchNextPage
  | FriendsEventReturn
  | FriendsEventFollow;

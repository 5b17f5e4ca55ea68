import type { Buddy } from '../../model/buddy';
import { BlocEvent } from '../bloc_event_state_base';

export enum FriendsEventFetchType {
  CustomersIFollow,
  CustomersWhoFollowMe,
  WinemakersIFollow,
}

/** Shows this list. */
export class FriendsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly type: FriendsEventFetchType) {
    super();
  }
}

/** Asks for the next page of the list, or again for the one that failed. */
export class FriendsEventFetchNextPage extends BlocEvent {
  protected readonly _kind = 'fetchNextPage';
}

/** The customer is back from other pages, where they may have followed somebody, or left them. */
export class FriendsEventReturn extends BlocEvent {
  protected readonly _kind = 'return';
}

/** Follows a customer or a winemaker, or leaves them. It names what is wanted, also when it is sent again. */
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

import { BlocEvent } from '../bloc_event_state_base';

/** Reads the contacts and looks for them among the members. */
export class FindFriendsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

export class FindFriendsEventInvite extends BlocEvent {
  protected readonly _kind = 'invite';

  constructor(readonly email: string) {
    super();
  }
}

export type FindFriendsEvent = FindFriendsEventFetch | FindFriendsEventInvite;

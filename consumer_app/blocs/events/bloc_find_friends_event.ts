import { BlocEvent } from '../bloc_event_state_base';

/** Reads the device's contacts and checks which of them have an account. */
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

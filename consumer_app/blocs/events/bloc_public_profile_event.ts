import { BlocEvent } from '../bloc_event_state_base';

export class PublicProfileEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(
    readonly urlString: string,
    /** Set to load in the background: a failure shows no dialog. */
    readonly isSilent = false,
  ) {
    super();
  }
}

/**
 * Follows or unfollows a customer. Contains the new value instead of toggling the current one, so that a retry doesn't
 * undo the change.
 */
export class PublicProfileEventFollow extends BlocEvent {
  protected readonly _kind = 'follow';

  constructor(
    readonly urlString: string,
    readonly isFollowed: boolean,
    /**
     * Decides what happens if an earlier tap on "Follow" is still being saved. True saves the value of this event
     * afterwards. False ignores this event, as it may come from a double tap.
     */
    readonly isChangeOfMind = false,
  ) {
    super();
  }
}

export type PublicProfileEvent = PublicProfileEventFetch | PublicProfileEventFollow;

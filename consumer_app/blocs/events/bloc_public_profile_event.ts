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

/** Follows or unfollows a customer. Holds the wanted value, so that a retry doesn't toggle it back. */
export class PublicProfileEventFollow extends BlocEvent {
  protected readonly _kind = 'follow';

  constructor(
    readonly urlString: string,
    readonly isFollowed: boolean,
    /**
     * Set to save the new value after an earlier one that is still being saved. By default, the event is ignored during
     * that time.
     */
    readonly isChangeOfMind = false,
  ) {
    super();
  }
}

export type PublicProfileEvent = PublicProfileEventFetch | PublicProfileEventFollow;

import { BlocEvent } from '../bloc_event_state_base';

export class PublicProfileEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(
    readonly urlString: string,
    /** Set to show no error dialog if loading fails. */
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
     * False ignores this event while an earlier change is being saved, as it may come from a double tap. True saves the
     * value of this event after the earlier change.
     */
    readonly isChangeOfMind = false,
  ) {
    super();
  }
}

export type PublicProfileEvent = PublicProfileEventFetch | PublicProfileEventFollow;

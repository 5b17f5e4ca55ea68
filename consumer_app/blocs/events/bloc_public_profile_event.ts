import { BlocEvent } from '../bloc_event_state_base';

export class PublicProfileEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(
    readonly urlString: string,
    /** For what the customer need not wait for: they do not hear when it fails. */
    readonly isSilent = false,
  ) {
    super();
  }
}

/** Names what the customer wants, also when it takes several attempts. */
export class PublicProfileEventFollow extends BlocEvent {
  protected readonly _kind = 'follow';

  constructor(
    readonly urlString: string,
    readonly isFollowed: boolean,
    /** Also counts while an earlier choice is on its way. */
    readonly isChangeOfMind = false,
  ) {
    super();
  }
}

export type PublicProfileEvent = PublicProfileEventFetch | PublicProfileEventFollow;

import type { CommunicationPreference } from '../../model/communication_preferences/communication_preference';
import { BlocEvent } from '../bloc_event_state_base';

export class CommsPrefEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

export class CommsPrefEventToggle extends BlocEvent {
  protected readonly _kind = 'toggle';

  constructor(
    readonly preference: CommunicationPreference,
    readonly active: boolean,
  ) {
    super();
  }
}

/** Turns all types of messages on or off, for every channel. */
export class CommsPrefEventToggleAll extends BlocEvent {
  protected readonly _kind = 'toggleAll';

  constructor(readonly active: boolean) {
    super();
  }
}

export type CommsPrefEvent = CommsPrefEventFetch | CommsPrefEventToggle | CommsPrefEventToggleAll;

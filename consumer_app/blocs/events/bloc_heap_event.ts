import { BlocEvent } from '../bloc_event_state_base';

/** The properties of an event that is sent to Heap, the usage analytics. */
export type EventProperties = Record<string, string | null | undefined>;

export class HeapEventTrack extends BlocEvent {
  protected readonly _kind = 'track';

  constructor(
    readonly eventName: string | undefined,
    readonly properties?: () => EventProperties,
  ) {
    super();
  }
}

export class HeapEventAddUserProperties extends BlocEvent {
  protected readonly _kind = 'addUserProperties';

  constructor(readonly properties: EventProperties) {
    super();
  }
}

export class HeapEventIdentifyUser extends BlocEvent {
  protected readonly _kind = 'identifyUser';

  constructor(readonly identity: string) {
    super();
  }
}

export class HeapEventSetNewExisting extends BlocEvent {
  protected readonly _kind = 'setNewExisting';
}

export class HeapEventSetAppId extends BlocEvent {
  protected readonly _kind = 'setAppId';
}

export type HeapEvent =
  | HeapEventTrack
  | HeapEventAddUserProperties
  | HeapEventIdentifyUser
  | HeapEventSetNewExisting
  | HeapEventSetAppId;

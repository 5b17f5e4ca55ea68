import { BlocEvent } from '../bloc_event_state_base';

export type TabArguments = Readonly<Record<string, unknown>>;

export class BottomNavigationEventNavigate extends BlocEvent {
  protected readonly _kind = 'navigate';

  constructor(
    readonly paths: readonly string[],
    readonly tabArguments?: TabArguments,
  ) {
    super();
  }
}

export class BottomNavigationEventReset extends BlocEvent {
  protected readonly _kind = 'reset';
}

export type BottomNavigationEvent = BottomNavigationEventNavigate | BottomNavigationEventReset;

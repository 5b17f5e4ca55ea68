import { BlocEvent } from '../bloc_event_state_base';

export class LivePersonEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

import { BlocEvent } from '../bloc_event_state_base';

/** Loads everything that the home tab promotes, also what is there already. */
export class HomeEventFetchPromo extends BlocEvent {
  protected readonly _kind = 'fetchPromo';
}

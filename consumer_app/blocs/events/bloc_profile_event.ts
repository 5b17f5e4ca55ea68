import { BlocEvent } from '../bloc_event_state_base';
import type { TabArguments } from './bloc_bottom_navigation_event';

/** Selects the tab that a link to the profile names. */
export class ProfileEventHandleArguments extends BlocEvent {
  protected readonly _kind = 'handle arguments';

  constructor(readonly tabArguments: TabArguments) {
    super();
  }
}

export type ProfileEvent = ProfileEventHandleArguments;

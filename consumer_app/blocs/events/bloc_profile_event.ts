import { BlocEvent } from '../bloc_event_state_base';
import type { TabArguments } from './bloc_bottom_navigation_event';

/** What came with the way to the profile. */
export class ProfileEventHandleArguments extends BlocEvent {
  protected readonly _kind = 'handle arguments';

  constructor(readonly tabArguments: TabArguments) {
    super();
  }
}

export type ProfileEvent = ProfileEventHandleArguments;

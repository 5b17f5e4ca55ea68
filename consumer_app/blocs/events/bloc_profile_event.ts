import { BlocEvent } from '../bloc_event_state_base';
import type { TabArguments } from './bloc_bottom_navigation_event';

/** Sent when a link opens the profile. Selects a tab if the link contains its name. */
export class ProfileEventHandleArguments extends BlocEvent {
  protected readonly _kind = 'handle arguments';

  constructor(readonly tabArguments: TabArguments) {
    super();
  }
}

export type ProfileEvent = ProfileEventHandleArguments;

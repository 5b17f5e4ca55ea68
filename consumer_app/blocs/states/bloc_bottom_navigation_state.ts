import { BlocState } from '../bloc_event_state_base';
import type { TabArguments } from '../events/bloc_bottom_navigation_event';

/** Names the tab to open, and what to open there. Without `paths` there is nothing to open. */
export class BottomNavigationState extends BlocState {
  constructor(
    readonly paths?: readonly string[],
    readonly tabArguments?: TabArguments,
  ) {
    super();
  }
}

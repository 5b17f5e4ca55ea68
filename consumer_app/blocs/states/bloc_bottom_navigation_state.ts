import { BlocState } from '../bloc_event_state_base';
import type { TabArguments } from '../events/bloc_bottom_navigation_event';

/** The path of the tab to select, and what to open in that tab. Without `paths`, the current tab stays selected. */
export class BottomNavigationState extends BlocState {
  constructor(
    readonly paths?: readonly string[],
    readonly tabArguments?: TabArguments,
  ) {
    super();
  }
}

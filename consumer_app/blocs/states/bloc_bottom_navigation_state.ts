import { BlocState } from '../bloc_event_state_base';
import type { TabArguments } from '../events/bloc_bottom_navigation_event';

/** The tab to open, and what to open there. Nothing is opened if `paths` is missing. */
export class BottomNavigationState extends BlocState {
  constructor(
    readonly paths?: readonly string[],
    readonly tabArguments?: TabArguments,
  ) {
    super();
  }
}

import { BlocState } from '../bloc_event_state_base';
import type { TabArguments } from '../events/bloc_bottom_navigation_event';

/** The tabs still to be opened; without paths there is nothing to do. */
export class BottomNavigationState extends BlocState {
  constructor(
    readonly paths?: readonly string[],
    readonly tabArguments?: TabArguments,
  ) {
    super();
  }
}

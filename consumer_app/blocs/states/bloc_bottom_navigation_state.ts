import { BlocState } from '../bloc_event_state_base';
import type { TabArguments } from '../events/bloc_bottom_navigation_event';

/**
 * A command to the tab bar: select the tabs with these `paths`, one after another. Each tab returns to its first page.
 * The search and profile tabs also open what `tabArguments` describes. Without `paths`, nothing changes.
 */
export class BottomNavigationState extends BlocState {
  constructor(
    readonly paths?: readonly string[],
    readonly tabArguments?: TabArguments,
  ) {
    super();
  }
}

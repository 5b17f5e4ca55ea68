import { AccountBloc } from './blocs/account_bloc';
import { AccountEventFetchBalance } from './blocs/events/bloc_account_event';
import type { TabArguments } from './blocs/events/bloc_bottom_navigation_event';
import { ProfileEventHandleArguments } from './blocs/events/bloc_profile_event';
import { ProfileBloc } from './blocs/profile_bloc';

/** What the customer finds on their profile whenever they select its tab. */
export function onProfileTabSelected(tabArguments?: TabArguments): void {
  AccountBloc.instance().emitEvent(new AccountEventFetchBalance());
  if (tabArguments) {
    ProfileBloc.instance().emitEvent(new ProfileEventHandleArguments(tabArguments));
  }
}

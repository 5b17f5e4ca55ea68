import { AccountBloc } from '../blocs/account_bloc';
import { AppNotificationBloc } from '../blocs/app_notification_bloc';
import { AccountEventFetchBalance } from '../blocs/events/bloc_account_event';
import { AppNotificationEventFetch } from '../blocs/events/bloc_app_notifications_event';
import type { TabArguments } from '../blocs/events/bloc_bottom_navigation_event';
import { ProfileEventHandleArguments } from '../blocs/events/bloc_profile_event';
import { ProfileBloc } from '../blocs/profile_bloc';

/** Once all tabs are there, so that the photo on the profile knows how much is new. */
export const fetchNotifications = (): void =>
  AppNotificationBloc.instance().emitEvent(new AppNotificationEventFetch());

/** What the customer finds on their profile whenever they select its tab. */
export function onProfileTabSelected(tabArguments?: TabArguments): void {
  fetchNotifications();
  AccountBloc.instance().emitEvent(new AccountEventFetchBalance());
  if (tabArguments) {
    ProfileBloc.instance().emitEvent(new ProfileEventHandleArguments(tabArguments));
  }
}

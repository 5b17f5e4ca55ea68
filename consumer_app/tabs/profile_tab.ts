import { AccountBloc } from '../blocs/account_bloc';
import { AppNotificationBloc } from '../blocs/app_notification_bloc';
import { AccountEventFetchBalance } from '../blocs/events/bloc_account_event';
import { AppNotificationEventFetch } from '../blocs/events/bloc_app_notifications_event';
import type { TabArguments } from '../blocs/events/bloc_bottom_navigation_event';
import { ProfileEventHandleArguments } from '../blocs/events/bloc_profile_event';
import { ProfileBloc } from '../blocs/profile_bloc';

/** Loads the notifications. A badge on the customer's photo shows how many are unread. */
export const fetchNotifications = (): void =>
  AppNotificationBloc.instance().emitEvent(new AppNotificationEventFetch());

/** Reloads the notifications and the balance whenever the profile tab is selected. */
export function onProfileTabSelected(tabArguments?: TabArguments): void {
  fetchNotifications();
  AccountBloc.instance().emitEvent(new AccountEventFetchBalance());
  if (tabArguments) {
    ProfileBloc.instance().emitEvent(new ProfileEventHandleArguments(tabArguments));
  }
}

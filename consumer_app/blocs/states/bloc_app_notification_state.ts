import type { AppNotification } from '../../model/app_notifications/app_notification';
import { absent, blocState } from '../bloc_state';

export class AppNotificationState extends blocState({
  /**
   * The customer's notifications. `undefined` until loaded. When the customer opens a notification, its record is
   * changed in place.
   */
  notifications: absent<readonly AppNotification[]>(),
  totalUnread: 0,
  hasNetworkFailure: false,
}) {}

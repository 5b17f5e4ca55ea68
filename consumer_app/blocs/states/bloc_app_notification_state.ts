import type { AppNotification } from '../../model/app_notifications/app_notification';
import { absent, blocState } from '../bloc_state';

export class AppNotificationState extends blocState({
  /** `undefined` until loaded. Opening a notification changes its record in place. */
  notifications: absent<readonly AppNotification[]>(),
  totalUnread: 0,
  hasNetworkFailure: false,
}) {}

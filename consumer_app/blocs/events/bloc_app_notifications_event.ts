import type { AppNotification } from '../../model/app_notifications/app_notification';
import { BlocEvent } from '../bloc_event_state_base';

export class AppNotificationEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
}

/** Sent when the customer opens a notification. */
export class AppNotificationEventMarkRead extends BlocEvent {
  protected readonly _kind = 'markRead';

  constructor(readonly notification: AppNotification) {
    super();
  }
}

export type AppNotificationEvent = AppNotificationEventFetch | AppNotificationEventMarkRead;

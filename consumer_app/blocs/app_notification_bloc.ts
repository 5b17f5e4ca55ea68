import type { AppNotification } from '../model/app_notifications/app_notification';
import { appBadge } from '../platform/app_badge';
import { AppNotificationService } from '../services/app_notification_service';
import { AuthService } from '../services/auth_service';
import { silent } from '../services/http/back_end_call';
import { reportError } from '../shared/error_reporter';
import { singletonProvider } from '../shared/provider_container';
import { singleton } from '../shared/singletons';
import { definedItems } from '../shared/defined_items';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  AppNotificationEventFetch,
  AppNotificationEventMarkRead,
} from './events/bloc_app_notifications_event';
import type { AppNotificationEvent } from './events/bloc_app_notifications_event';
import { AppNotificationState } from './states/bloc_app_notification_state';

/** The customer's notifications in the app, with the number of unread ones. */
export class AppNotificationBloc extends BlocEventStateBase<
  AppNotificationEvent,
  AppNotificationState
> {
  static readonly instance = singleton('customer', () => new AppNotificationBloc());

  private notifications: AppNotification[] | undefined;
  private totalUnread = 0;
  /** Set while notifications are loading. The bloc then ignores further fetch events of the same session. */
  private loading: { readonly sessionNumber: number } | undefined;
  /** The ids of opened notifications that are not yet saved as read. */
  private readonly openedIds = new Set<number>();

  protected eventHandler(event: AppNotificationEvent): AsyncGenerator<AppNotificationState> {
    return event instanceof AppNotificationEventFetch ? this.fetch(event) : this.markRead(event);
  }

  protected override failureState(): AppNotificationState {
    return this.createState({ hasNetworkFailure: true });
  }

  private async *fetch(event: AppNotificationEventFetch) {
    const { sessionNumber } = AuthService.instance();
    if (this.loading?.sessionNumber === sessionNumber) return;
    const load = (this.loading = { sessionNumber });
    yield this.createState();
    let isLatest = false;
    const response = await AppNotificationService.fetchAll(
      { event, bloc: this },
      // Show no dialog if a reload fails: it could cover the page that the customer has just opened from a
      // notification.
      this.notifications ? silent : {},
    ).finally(() => {
      isLatest = load === this.loading;
      if (isLatest) this.loading = undefined;
    });
    // Ignore a stale response. If a notification was marked as read after the request, the response could show it as
    // unread.
    if (!isLatest) return;
    if (response) {
      this.notifications = definedItems(response.notifications);
      this.totalUnread = response.totalUnread ?? 0;
      for (const id of this.openedIds) this.setRead(id, true);
      appBadge.clear().catch(reportError);
    }
    yield this.createState({ hasNetworkFailure: !response });
  }

  private async *markRead(event: AppNotificationEventMarkRead) {
    const { id } = event.notification;
    if (id === undefined || !this.setRead(id, true)) return;
    this.openedIds.add(id);
    yield this.createState();
    const outcome = await AppNotificationService.markRead(id, { event, bloc: this });
    this.openedIds.delete(id);
    if (outcome === 'done') {
      this.loading = undefined;
      this.emitEvent(new AppNotificationEventFetch());
    } else if (this.setRead(id, false)) yield this.createState();
  }

  /** Marks a notification as read or unread, and updates the unread count. Returns false if nothing has changed. */
  private setRead(id: number, hasRead: boolean): boolean {
    const notification = this.notifications?.find((each) => each.id === id);
    if (!notification || (notification.hasRead ?? false) === hasRead) return false;
    notification.hasRead = hasRead;
    this.totalUnread = Math.max(0, this.totalUnread + (hasRead ? -1 : 1));
    return true;
  }

  private createState(values: { hasNetworkFailure?: boolean } = {}): AppNotificationState {
    const { notifications, totalUnread } = this;
    return new AppNotificationState({ notifications, totalUnread, ...values });
  }
}

export const appNotificationBlocProvider = singletonProvider(AppNotificationBloc.instance);

import type { Caller } from '../blocs/bloc_event_state_base';
import { AppNotificationsListResponse } from '../model/app_notifications/app_notifications_list_response';
import { path } from '../shared/url';
import { callBackEnd, silent } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOutcome } from './http/changes';
import type { ReportOptions } from './http/result';

export const AppNotificationService = {
  fetchAll: (
    caller: Caller,
    options: ReportOptions = {},
  ): Promise<AppNotificationsListResponse | undefined> =>
    callBackEnd(caller, 'get', path`appnotifications/list`, {
      ...options,
      codes: { 404: 'read' },
      read: (data) => AppNotificationsListResponse.fromJson(data),
    }),

  markRead: (notificationId: number, caller: Caller): Promise<ChangeOutcome> =>
    changeAtBackEnd(caller, 'post', path`appnotifications/markread`, {
      requiresResponseCode: false,
      query: { notificationId },
      refusesDuplicates: true,
      async isApplied() {
        const list = await AppNotificationService.fetchAll(caller, silent);
        const notification = list?.notifications?.find((each) => each?.id === notificationId);
        // Expired notifications are missing in the list. Count them as read: otherwise, the customer would see an error
        // on the page that the notification has opened.
        return list && (!notification || notification.hasRead);
      },
    }),
};

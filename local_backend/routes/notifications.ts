import { ok, refused } from '../server/backend_response.ts';
import { route } from '../server/route.ts';

const hour = 3_600_000;

export const notificationRoutes = [
  route('GET', 'appnotifications/list', ({ call, customer: { notifications } }) =>
    ok({
      notifications: notifications.map((notification, index) => ({
        contentPath: null,
        subHeading: null,
        ...notification,
        iconPath: notification.iconPath
          ? `http://${String(call.headers.host)}/${notification.iconPath}`
          : '',
        createDate: Date.now() - (index + 1) * 7 * hour,
        expiryDate: Date.now() + 30 * 24 * hour,
        wallPostId: null,
      })),
      totalUnread: notifications.filter(({ hasRead }) => !hasRead).length,
      moreToLoad: false,
    }),
  ),

  route('POST', 'appnotifications/markread', ({ customer, query }) => {
    const id = Number(query.get('notificationId'));
    const notification = customer.notifications.find((each) => each.id === id);
    if (!notification) return refused(404, 'There is no such notification.');
    notification.hasRead = true;
    return ok();
  }),
];

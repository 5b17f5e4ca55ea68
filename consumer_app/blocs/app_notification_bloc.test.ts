import { appBadge } from '../platform/app_badge.fake';
import { settled, statesAfter } from '../testing/bloc_states';
import { localShop } from '../testing/local_shop';
import { AppNotificationBloc } from './app_notification_bloc';
import {
  AppNotificationEventFetch,
  AppNotificationEventMarkRead,
} from './events/bloc_app_notifications_event';

const list = 'GET appnotifications/list';
const markRead = 'POST appnotifications/markread';

async function loadNotifications() {
  const shop = await localShop();
  const bloc = new AppNotificationBloc();
  const fetch = () => statesAfter(bloc, new AppNotificationEventFetch());
  await fetch();
  const shown = () => bloc.state.latest!;
  const open = (index: number) =>
    statesAfter(bloc, new AppNotificationEventMarkRead(shown().notifications![index]!));
  /** Returns the unread count, after checking that it matches the list. */
  const unreadCount = () => {
    const { notifications = [], totalUnread } = shown();
    expect(notifications.filter(({ hasRead }) => !hasRead)).toHaveLength(totalUnread);
    return totalUnread;
  };
  return { ...shop, bloc, fetch, open, shown, unreadCount };
}

test('sends one request when several events load the notifications at once, and clears the badge of the app icon', async () => {
  appBadge.count = 4;
  const { bloc, calls, holdResponses, shown } = await loadNotifications();
  expect(appBadge.count).toBe(0);
  expect(shown().totalUnread).toBe(4);
  const release = holdResponses(list);
  for (let count = 0; count < 3; count++) bloc.emitEvent(new AppNotificationEventFetch());
  await settled();
  expect(shown().notifications).toHaveLength(15);
  await release(0);
  expect(calls).toEqual([list, list]);
});

test('reloads the notifications in a new session, even if a request from the previous session is in flight', async () => {
  const { fetch, holdResponses, session, shown } = await loadNotifications();
  const release = holdResponses(list);
  await fetch();
  session.expireSession();
  await fetch();
  await release(1);
  await release(0);
  expect(shown()).toMatchObject({ hasNetworkFailure: false, totalUnread: 4 });
});

test('lowers the unread count once for each unread notification that the customer opens', async () => {
  const { calls, fetch, holdResponses, open, unreadCount } = await loadNotifications();
  const release = holdResponses(list);
  await fetch();
  const releaseMarkRead = holdResponses(markRead);
  await open(0);
  await open(0);
  await open(1);
  // The customer has read this notification before, so the count stays the same.
  await open(8);
  expect(unreadCount()).toBe(2);
  expect(calls.filter((call) => call.startsWith(markRead))).toHaveLength(2);
  // This response is stale: its request was sent before the customer opened the notifications.
  await release(0);
  expect(unreadCount()).toBe(2);
  await fetch();
  await releaseMarkRead(0);
  await releaseMarkRead(1);
  await release(3);
  await release(2);
  await release(1);
  expect(unreadCount()).toBe(2);
});

test('removes an opened notification that no longer exists at the back end', async () => {
  const { open, reports, shop, shown, unreadCount } = await loadNotifications();
  shop.shop.customers[0]!.notifications.shift();
  await open(0);
  expect(unreadCount()).toBe(3);
  expect(shown().notifications).toHaveLength(14);
  expect(reports).toEqual([]);
});

test('marks a notification as unread again if the back end refuses to save it as read', async () => {
  const { responses, control, fetch, open, reports, shown, unreadCount } =
    await loadNotifications();
  await control('fault', { method: 'POST', path: 'appnotifications/markread', fault: 'lost' });
  await open(0);
  expect(unreadCount()).toBe(3);
  expect(reports).toEqual([]);
  responses[markRead] = { status: 500 };
  await open(1);
  expect(unreadCount()).toBe(3);
  // A proxy sends this response, not the back end.
  responses[list] = { status: 404, body: '<h1>Not found</h1>' };
  await fetch();
  expect(shown()).toMatchObject({ hasNetworkFailure: true, totalUnread: 3 });
  expect(shown().notifications).toHaveLength(15);
  // The only error shown is for the notification that could not be saved as read. The failed reload shows none.
  expect(reports).toHaveLength(1);
});

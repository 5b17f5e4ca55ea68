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

async function loaded() {
  const shop = await localShop();
  const bloc = new AppNotificationBloc();
  const fetch = () => statesAfter(bloc, new AppNotificationEventFetch());
  await fetch();
  const shown = () => bloc.state.latest!;
  const open = (index: number) =>
    statesAfter(bloc, new AppNotificationEventMarkRead(shown().notifications![index]!));
  /** Returns the unread count, after checking that it matches the list. */
  const unread = () => {
    const { notifications = [], totalUnread } = shown();
    expect(notifications.filter(({ hasRead }) => !hasRead)).toHaveLength(totalUnread);
    return totalUnread;
  };
  return { ...shop, bloc, fetch, open, shown, unread };
}

test('loads the notifications with one request at a time, and then clears the badge of the app icon', async () => {
  appBadge.count = 4;
  const { bloc, calls, hold, shown } = await loaded();
  expect(appBadge.count).toBe(0);
  expect(shown().totalUnread).toBe(4);
  const answer = hold(list);
  for (let place = 0; place < 3; place++) bloc.emitEvent(new AppNotificationEventFetch());
  await settled();
  expect(shown().notifications).toHaveLength(15);
  await answer(0);
  expect(calls).toEqual([list, list]);
});

test('reloads the notifications in a new session, even if a request from the previous session is in flight', async () => {
  const { fetch, hold, session, shown } = await loaded();
  const answer = hold(list);
  await fetch();
  session.expireSession();
  await fetch();
  await answer(1);
  await answer(0);
  expect(shown()).toMatchObject({ hasNetworkFailure: false, totalUnread: 4 });
});

test('lowers the unread count once for each notification that the customer opens', async () => {
  const { calls, fetch, hold, open, unread } = await loaded();
  const answer = hold(list);
  await fetch();
  const saved = hold(markRead);
  await open(0);
  await open(0);
  await open(1);
  // The customer has read this notification before, so the count stays the same.
  await open(8);
  expect(unread()).toBe(2);
  expect(calls.filter((call) => call.startsWith(markRead))).toHaveLength(2);
  // This response is stale: its request was sent before the customer opened the notifications.
  await answer(0);
  expect(unread()).toBe(2);
  await fetch();
  await saved(0);
  await saved(1);
  await answer(3);
  await answer(2);
  await answer(1);
  expect(unread()).toBe(2);
});

test('removes an opened notification that no longer exists at the back end', async () => {
  const { open, reports, shop, shown, unread } = await loaded();
  shop.shop.customers[0]!.notifications.shift();
  await open(0);
  expect(unread()).toBe(3);
  expect(shown().notifications).toHaveLength(14);
  expect(reports).toEqual([]);
});

test('marks a notification as unread again if the back end refuses to save it as read', async () => {
  const { answers, control, fetch, open, reports, shown, unread } = await loaded();
  await control('fault', { method: 'POST', path: 'appnotifications/markread', fault: 'lost' });
  await open(0);
  expect(unread()).toBe(3);
  expect(reports).toEqual([]);
  answers[markRead] = { status: 500 };
  await open(1);
  expect(unread()).toBe(3);
  // A proxy sends this response, not the back end.
  answers[list] = { status: 404, body: '<h1>Not found</h1>' };
  await fetch();
  expect(shown()).toMatchObject({ hasNetworkFailure: true, totalUnread: 3 });
  expect(shown().notifications).toHaveLength(15);
  // The only error shown is for the notification that could not be saved as read. The failed reload shows none.
  expect(reports).toHaveLength(1);
});

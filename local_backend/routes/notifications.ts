import { ok } from '../server/reply.ts';
import { route } from '../server/route.ts';

export const notificationRoutes = [
  route('GET', 'appnotifications/list', () =>
    ok({ notifications: [], totalUnread: 0, moreToLoad: false }),
  ),
];

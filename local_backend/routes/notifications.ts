import { ok } from '../reply.ts';
import { route } from '../route.ts';

export const notificationRoutes = [
  route('GET', 'appnotifications/list', () =>
    ok({ notifications: [], totalUnread: 0, moreToLoad: false }),
  ),
];

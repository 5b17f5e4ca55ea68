import type { Route } from '../server/route.ts';
import { accountRoutes } from './account.ts';
import { basketRoutes } from './basket.ts';
import { catalogueRoutes } from './catalogue.ts';
import { contentRoutes } from './content.ts';
import { followingRoutes } from './following.ts';
import { imageRoutes } from './images.ts';
import { notificationRoutes } from './notifications.ts';
import { offerRoutes } from './offers.ts';
import { recommendationRoutes } from './recommendations.ts';
import { sessionRoutes } from './session.ts';

export const allRoutes: Route[] = [
  ...sessionRoutes,
  ...contentRoutes,
  ...imageRoutes,
  ...accountRoutes,
  ...catalogueRoutes,
  ...recommendationRoutes,
  ...followingRoutes,
  ...offerRoutes,
  ...basketRoutes,
  ...notificationRoutes,
];

import type { Route } from '../server/route.ts';
import { accountRoutes } from './account.ts';
import { addressRoutes } from './addresses.ts';
import { basketRoutes } from './basket.ts';
import { cardRoutes } from './cards.ts';
import { catalogueRoutes } from './catalogue.ts';
import { checkoutRoutes } from './checkout.ts';
import { contentRoutes } from './content.ts';
import { dealRoutes } from './deals.ts';
import { followingRoutes } from './following.ts';
import { friendRoutes } from './friends.ts';
import { groupRoutes } from './groups.ts';
import { imageRoutes } from './images.ts';
import { notificationRoutes } from './notifications.ts';
import { offerRoutes } from './offers.ts';
import { orderRoutes } from './orders.ts';
import { ownWineRoutes } from './own_wines.ts';
import { paymentRoutes } from './payment.ts';
import { peopleRoutes } from './people.ts';
import { preferenceRoutes } from './preferences.ts';
import { ratingRoutes } from './ratings.ts';
import { recommendationRoutes } from './recommendations.ts';
import { scanRoutes } from './scans.ts';
import { searchRoutes } from './search.ts';
import { sessionRoutes } from './session.ts';
import { signUpRoutes } from './sign_up.ts';
import { sorvinPaymentRoutes } from './sorvin_payments.ts';
import { subscriptionChangeRoutes } from './subscription_changes.ts';
import { subscriptionRoutes } from './subscriptions.ts';
import { tasteRoutes } from './taste.ts';
import { uploadRoutes } from './uploads.ts';
import { wallRoutes } from './walls.ts';
import { winePlanRoutes } from './wine_plan.ts';

export const allRoutes: Route[] = [
  ...sessionRoutes,
  ...contentRoutes,
  ...imageRoutes,
  ...accountRoutes,
  ...sorvinPaymentRoutes,
  ...catalogueRoutes,
  ...ratingRoutes,
  ...recommendationRoutes,
  ...followingRoutes,
  ...friendRoutes,
  ...peopleRoutes,
  ...groupRoutes,
  ...offerRoutes,
  ...dealRoutes,
  ...basketRoutes,
  ...checkoutRoutes,
  ...addressRoutes,
  ...cardRoutes,
  ...paymentRoutes,
  ...ownWineRoutes,
  ...orderRoutes,
  ...subscriptionRoutes,
  ...subscriptionChangeRoutes,
  ...winePlanRoutes,
  ...signUpRoutes,
  ...tasteRoutes,
  ...preferenceRoutes,
  ...notificationRoutes,
  ...searchRoutes,
  ...scanRoutes,
  ...uploadRoutes,
  ...wallRoutes,
];

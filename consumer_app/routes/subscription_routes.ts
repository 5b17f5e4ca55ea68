import { pageRoute } from '../shared/navigation/page_route';

export const subscriptionRoutes = {
  subscription: pageRoute(
    'subscription',
    async () =>
      (await import('../pages/subscriptions/subscription_detail_page')).SubscriptionDetailPage,
  ),
};

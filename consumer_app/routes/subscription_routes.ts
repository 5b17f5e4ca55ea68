import { pageRoute } from '../shared/navigation/page_route';

export const subscriptionRoutes = {
  mySubscriptions: pageRoute(
    'my_subscriptions',
    async () => (await import('../pages/subscriptions/my_subscriptions_page')).MySubscriptionsPage,
  ),
  subscription: pageRoute(
    'subscription',
    async () =>
      (await import('../pages/subscriptions/subscription_detail_page')).SubscriptionDetailPage,
  ),
};

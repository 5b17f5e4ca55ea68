import { pageRoute } from '../shared/navigation/page_route';

export const subscriptionRoutes = {
  subscription: pageRoute(
    'subscription',
    async () =>
      (await import('../pages/subscriptions/subscription_detail_page')).SubscriptionDetailPage,
  ),
  winePlanCase: pageRoute(
    'next_case',
    async () => (await import('../pages/subscriptions/next_case_page')).NextCasePage,
  ),
  nextCase: pageRoute(
    'next_subscription_case',
    async () =>
      (await import('../pages/subscriptions/next_subscription_case_page')).NextSubscriptionCasePage,
  ),
};

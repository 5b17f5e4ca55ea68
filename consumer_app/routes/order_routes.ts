import { pageRoute } from '../shared/navigation/page_route';

/** What follows an order, and what was ordered before. */
export const orderRoutes = {
  orderHistory: pageRoute(
    'order_history',
    async () => (await import('../pages/order_history_page')).OrderHistoryPage,
  ),
  orderDetail: pageRoute(
    'order_detail',
    async () => (await import('../pages/order_detail_page')).OrderDetailPage,
  ),
  orderConfUpsell: pageRoute(
    'order_conf_upsell',
    async () => (await import('../pages/order_conf_upsell_page')).OrderConfUpsellPage,
    { isFinal: true },
  ),
  orderConf: pageRoute(
    'order_conf',
    async () => (await import('../pages/order_conf_page')).OrderConfPage,
  ),
};

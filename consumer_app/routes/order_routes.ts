import { pageRoute } from '../shared/navigation/page_route';

/** What follows an order. */
export const orderRoutes = {
  orderConfUpsell: pageRoute(
    'order_conf_upsell',
    async () => (await import('../pages/order_conf_upsell_page')).OrderConfUpsellPage,
  ),
  orderConf: pageRoute(
    'order_conf',
    async () => (await import('../pages/order_conf_page')).OrderConfPage,
  ),
};

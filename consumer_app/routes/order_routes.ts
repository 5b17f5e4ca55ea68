import { pageRoute } from '../shared/navigation/page_route';

/** The customer's orders, and the pages that open after they have placed one. */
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
    { disablesBack: true },
  ),
  svoUpsell: pageRoute(
    'svo_upsell',
    async () => (await import('../pages/svo_upsell_page')).SvoUpsellPage,
    { disablesBack: true },
  ),
  caseSvoUpsell: pageRoute(
    'case_svo_upsell',
    async () => (await import('../pages/case_svo_upsell_page')).CaseSvoUpsellPage,
    { disablesBack: true },
  ),
  wineCellaroUpsell: pageRoute(
    'wine_cellaro_upsell',
    async () => (await import('../pages/wine_cellaro_upsell_page')).WineCellaroUpsellPage,
    { disablesBack: true },
  ),
  sorvinPaymentUpsell: pageRoute(
    'sorvin_payment_upsell',
    async () => (await import('../pages/sorvin_payment_upsell_page')).SorvinPaymentUpsellPage,
    { disablesBack: true },
  ),
  orderConf: pageRoute(
    'order_conf',
    async () => (await import('../pages/order_conf_page')).OrderConfPage,
  ),
};

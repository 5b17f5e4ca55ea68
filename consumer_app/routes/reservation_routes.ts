import { pageRoute } from '../shared/navigation/page_route';

/**
 * Pages for wines and clubs of which a customer can reserve each new vintage. The back end calls these reservations
 * Stelvo or SVO.
 */
export const reservationRoutes = {
  stelvoProducts: pageRoute(
    'stelvo_products',
    async () => (await import('../pages/stelvo_products_page')).StelvoProductsPage,
  ),
  stelvoProduct: pageRoute(
    'stelvo_product',
    async () => (await import('../pages/svo_product_detail_page')).SvoProductDetailPage,
  ),
};

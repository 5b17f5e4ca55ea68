import { pageRoute } from '../shared/navigation/page_route';

/**
 * Pages for reserving each new vintage of a wine, or the regular cases of a club. The back end calls such a reservation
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

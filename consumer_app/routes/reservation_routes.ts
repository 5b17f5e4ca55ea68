import { pageRoute } from '../shared/navigation/page_route';

/** What can be put aside: all of it, and each wine or club. */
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

import { pageRoute } from '../shared/navigation/page_route';

export const myProductsRoutes = {
  myProducts: pageRoute(
    'my_products',
    async () => (await import('../pages/my_products_page')).MyProductsPage,
  ),
};

import { pageRoute } from '../shared/navigation/page_route';

export const basketRoutes = {
  basket: pageRoute('basket', async () => (await import('../pages/basket_page')).BasketPage),
};

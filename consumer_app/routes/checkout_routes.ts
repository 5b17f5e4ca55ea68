import { pageRoute } from '../shared/navigation/page_route';

export const checkoutRoutes = {
  checkout: pageRoute(
    'checkout',
    async () => (await import('../pages/checkout_page')).CheckoutPage,
  ),
  /** Selects a pick-up store during the checkout. */
  clickAndCollect: pageRoute(
    'click_and_collect',
    async () => (await import('../pages/click_and_collect_page')).ClickAndCollectPage,
  ),
};

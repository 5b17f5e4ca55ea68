import { pageRoute } from '../shared/navigation/page_route';

interface CheckoutPageProps {
  /** The shelf that the basket showed, for analytics. */
  basketPageUpsell: string;
}

export const basketRoutes = {
  basket: pageRoute('basket', async () => (await import('../pages/basket_page')).BasketPage),
  checkout: pageRoute<CheckoutPageProps>(
    'checkout',
    async () => (await import('../pages/not_available_page')).NotAvailablePage,
  ),
};

import { pageRoute } from '../shared/navigation/page_route';
import type { Closable } from '../shared/navigation/page_route';

/** The customer's addresses. Their pages are not there yet. */
export const addressRoutes = {
  /** Answers whether an address was added. */
  addAddress: pageRoute<Closable<boolean>>(
    'add_address',
    async () => (await import('../pages/not_available_page')).NotAvailablePage,
  ),
};

import type { CasePageProps, OtherProductPageProps } from '../services/route_service';
import { pageRoute } from '../shared/navigation/page_route';

const notAvailable = async () => (await import('../pages/not_available_page')).NotAvailablePage;

/** The pages of all that is sold. Other products and pre-orders have none yet. */
export const productRoutes = {
  product: pageRoute(
    'product',
    async () => (await import('../pages/product_detail_page')).ProductDetailPage,
  ),
  otherProduct: pageRoute<OtherProductPageProps>('other_product', notAvailable),
  productCase: pageRoute<CasePageProps>(
    'case',
    async () => (await import('../pages/case_detail_page')).CaseDetailPage,
  ),
  preorder: pageRoute<{ caseUrl: string }>('preorder', notAvailable),
};

import type { CasePageProps, OtherProductPageProps } from '../services/route_service';
import { pageRoute } from '../shared/navigation/page_route';

const notAvailable = async () => (await import('../pages/not_available_page')).NotAvailablePage;

/** The pages of all that is sold. Cases and other products have none yet. */
export const productRoutes = {
  product: pageRoute(
    'product',
    async () => (await import('../pages/product_detail_page')).ProductDetailPage,
  ),
  otherProduct: pageRoute<OtherProductPageProps>('other_product', notAvailable),
  productCase: pageRoute<CasePageProps>('case', notAvailable),
};

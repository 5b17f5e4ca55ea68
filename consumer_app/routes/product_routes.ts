import type { CasePageProps, OtherProductPageProps } from '../services/route_service';
import { pageRoute } from '../shared/navigation/page_route';

export const productRoutes = {
  product: pageRoute(
    'product',
    async () => (await import('../pages/product_detail_page')).ProductDetailPage,
  ),
  otherProduct: pageRoute<OtherProductPageProps>(
    'other_product',
    async () => (await import('../pages/other_product_detail_page')).OtherProductDetailPage,
  ),
  productCase: pageRoute<CasePageProps>(
    'case',
    async () => (await import('../pages/case_detail_page')).CaseDetailPage,
  ),
};

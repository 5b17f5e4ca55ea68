import { pageRoute } from '../shared/navigation/page_route';

export const preorderRoutes = {
  preorder: pageRoute<{ caseUrl: string }>(
    'preorder',
    async () => (await import('../pages/preorder_detail_page')).PreorderDetailPage,
  ),
  preorders: pageRoute(
    'preorders',
    async () => (await import('../pages/preorders_page')).PreordersPage,
  ),
};

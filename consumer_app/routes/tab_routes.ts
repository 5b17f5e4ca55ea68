import { pageRoute } from '../shared/navigation/page_route';
import type { PageRoute } from '../shared/navigation/page_route';
import { TabItem } from '../shared/navigation/tab_helper';
import { basketRoutes } from './basket_routes';

/** The first page of each tab. */
export const tabRoutes: Record<TabItem, PageRoute<object>> = {
  [TabItem.home]: pageRoute('home', async () => (await import('../pages/home_page')).HomePage),
  [TabItem.search]: pageRoute(
    'search',
    async () => (await import('../pages/search_page')).SearchPage,
  ),
  [TabItem.scan]: pageRoute(
    'scan',
    async () => (await import('../pages/label_scan_page')).LabelScanPage,
  ),
  [TabItem.profile]: pageRoute(
    'profile',
    async () => (await import('../pages/profile_page')).ProfilePage,
  ),
  [TabItem.basket]: basketRoutes.basket,
};

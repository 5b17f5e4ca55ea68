import { pageRoute } from '../shared/navigation/page_route';

export const makerRoutes = {
  winemaker: pageRoute(
    'winemaker',
    async () => (await import('../pages/winemaker_detail_page')).WinemakerDetailPage,
  ),
  allWines: pageRoute(
    'all_winemaker_wines',
    async () => (await import('../pages/all_winemaker_wines')).AllWinemakerWines,
  ),
};

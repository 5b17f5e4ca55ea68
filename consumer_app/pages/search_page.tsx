import { searchRoutes } from '../routes/search_routes';
import { LazyTabPage } from '../widgets/navigation/lazy_tab_page';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';

export function SearchPage() {
  usePageAnalytics({ pageName: 'search', resetTimersOnInit: false, sharesTimer: true });
  return <LazyTabPage route={searchRoutes.content} />;
}

import { searchRoutes } from '../routes/search_routes';
import { OnceOpened } from '../widgets/navigation/once_opened';
import { usePageAnalytics } from '../widgets/navigation/page_analytics';

export function SearchPage() {
  usePageAnalytics({ pageName: 'search', resetTimersOnInit: false, sharesTimer: true });
  return <OnceOpened route={searchRoutes.content} />;
}

import { searchRoutes } from '../routes/search_routes';
import { OnceOpened } from '../widgets/navigation/once_opened';
import { usePage } from '../widgets/navigation/page_state';

export function SearchPage() {
  usePage({ pageName: 'search', resetTimersOnInit: false });
  return <OnceOpened route={searchRoutes.content} />;
}

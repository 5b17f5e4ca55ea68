import { SearchEventClear } from '../../blocs/events/bloc_search_event';
import { SearchBloc } from '../../blocs/search_bloc';
import type { Search } from '../../services/search/search_parameters';
import type { SearchMethod } from '../../model/search/search_method';
import type { PageNavigator } from '../../shared/navigation/page_navigator';
import { searchRoutes } from '../../routes/search_routes';

export interface ResultsPageProps {
  /** How the customer came here, for analytics. */
  searchMethod: SearchMethod;
  /** What to search for. Without it the page shows the search that there is. */
  search?: Search;
  /** The tile or entry that was tapped, for analytics. */
  categoryTitle?: string;
}

/** Shows results in the search tab, and answers once the customer has left them. */
export async function openResults(
  navigator: PageNavigator,
  props: ResultsPageProps,
): Promise<void> {
  const isOpen = () => navigator.topPage()?.page?.route === searchRoutes.results;
  // A second tap.
  if (isOpen()) return;
  const bloc = SearchBloc.instance();
  await navigator.push(searchRoutes.results, props);
  // What is still on its way is not wanted any more, unless a link has brought other results.
  if (!isOpen() && !bloc.awaitsResultsPage) bloc.emitEvent(new SearchEventClear());
}

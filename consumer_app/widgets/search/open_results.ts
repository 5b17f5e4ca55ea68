import { SearchEventClear } from '../../blocs/events/bloc_search_event';
import { SearchBloc } from '../../blocs/search_bloc';
import type { Search } from '../../services/search/search_parameters';
import type { SearchMethod } from '../../model/search/search_method';
import type { PageNavigator } from '../../shared/navigation/page_navigator';
import { searchRoutes } from '../../routes/search_routes';

export interface ResultsPageProps {
  /** How the customer started the search, for analytics. */
  searchMethod: SearchMethod;
  /** The search to start. If not set, the page shows the current search. */
  search?: Search;
  /** The tapped tile or menu item, for analytics. */
  categoryTitle?: string;
}

/** Opens the results in the search tab. */
export async function openResults(
  navigator: PageNavigator,
  props: ResultsPageProps,
): Promise<void> {
  const isOpen = () => navigator.topPage()?.page?.route === searchRoutes.results;
  // Ignore the second tap of a double tap.
  if (isOpen()) return;
  const bloc = SearchBloc.instance();
  await navigator.push(searchRoutes.results, props);
  // Clear the search that the customer has left, and drop its requests in flight. Don't do this if a link has already
  // started another search.
  if (!isOpen() && !bloc.awaitsResultsPage) bloc.emitEvent(new SearchEventClear());
}

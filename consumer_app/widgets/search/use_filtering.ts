import { SearchEventSearchPageVisibilityChanged } from '../../blocs/events/bloc_search_event';
import type { SearchBloc } from '../../blocs/search_bloc';
import type { SearchPageResult } from '../../model/search/search_page_result';
import { searchRoutes } from '../../routes/search_routes';
import { HeapService } from '../../services/heap_service';
import { rootNavigator } from '../../shared/navigation/page_navigator';

/** Returns a function that opens the page with the filters, or `undefined` if the results have no `filters`. */
export function useFiltering(
  bloc: SearchBloc,
  result: SearchPageResult | undefined,
  onReturn: () => void,
): (() => void) | undefined {
  if (!result?.filters?.length) return undefined;

  const showFilters = async () => {
    bloc.emitEvent(new SearchEventSearchPageVisibilityChanged(false));
    await rootNavigator.push(searchRoutes.filters, {});
    onReturn();
    const properties = bloc.buildSelectedFilterProperties();
    if (properties) {
      HeapService.instance().track('view_search_results_with_filters', {
        properties: () => properties,
      });
    }
    bloc.emitEvent(new SearchEventSearchPageVisibilityChanged(true));
  };
  return () => void showFilters();
}

import {
  SearchEventCancel,
  SearchEventClear,
  SearchEventHandleArguments,
} from '../blocs/events/bloc_search_event';
import type { TabArguments } from '../blocs/events/bloc_bottom_navigation_event';
import { SearchBloc } from '../blocs/search_bloc';
import { afterFrame } from '../shared/after_frame';

/**
 * Clears the search if the search tab is selected while it is already open. If a link or another page has opened the
 * tab with a search, starts that search.
 */
export function onSearchTabSelected(isCurrent: boolean, tabArguments?: TabArguments): void {
  const bloc = SearchBloc.instance();
  if (isCurrent || tabArguments) bloc.emitEvent(new SearchEventCancel());
  if (isCurrent) bloc.emitEvent(new SearchEventClear());
  // Start the search one frame later, when the search tab is visible, because that tab opens the page with the results.
  if (tabArguments) {
    afterFrame(() => bloc.emitEvent(new SearchEventHandleArguments(tabArguments)));
  }
}

import {
  SearchEventCancel,
  SearchEventClear,
  SearchEventHandleArguments,
} from '../blocs/events/bloc_search_event';
import type { TabArguments } from '../blocs/events/bloc_bottom_navigation_event';
import { SearchBloc } from '../blocs/search_bloc';
import { afterFrame } from '../shared/after_frame';

/** Clears the search if its tab is selected again, and starts the search of a link. */
export function onSearchTabSelected(isCurrent: boolean, tabArguments?: TabArguments): void {
  const bloc = SearchBloc.instance();
  if (isCurrent || tabArguments) bloc.emitEvent(new SearchEventCancel());
  if (isCurrent) bloc.emitEvent(new SearchEventClear());
  // Wait until the tab is visible: its page opens the results.
  if (tabArguments) {
    afterFrame(() => bloc.emitEvent(new SearchEventHandleArguments(tabArguments)));
  }
}

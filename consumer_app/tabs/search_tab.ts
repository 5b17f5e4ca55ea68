import {
  SearchEventCancel,
  SearchEventClear,
  SearchEventHandleArguments,
} from '../blocs/events/bloc_search_event';
import type { TabArguments } from '../blocs/events/bloc_bottom_navigation_event';
import { SearchBloc } from '../blocs/search_bloc';
import { afterFrame } from '../shared/after_frame';

/** What selecting the search tab does to the customer's search. */
export function onSearchTabSelected(isCurrent: boolean, tabArguments?: TabArguments): void {
  const bloc = SearchBloc.instance();
  if (isCurrent || tabArguments) bloc.emitEvent(new SearchEventCancel());
  if (isCurrent) bloc.emitEvent(new SearchEventClear());
  // The tab comes to the front first, and with it the page that opens the results.
  if (tabArguments) {
    afterFrame(() => bloc.emitEvent(new SearchEventHandleArguments(tabArguments)));
  }
}

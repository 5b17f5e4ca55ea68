import type { AutocompleteResult } from '../../model/search/autocomplete_response';
import type { SearchPageResult } from '../../model/search/search_page_result';
import { absent, blocState } from '../bloc_state';

export class SearchState extends blocState({
  searchPageResult: absent<SearchPageResult>(),
  noResults: false,
  isFetching: false,
  /** True if the request in flight is for the next page, not for a new search. */
  isFetchingNext: false,
  hasNetworkFailure: false,
  /** True if the pages that show the search have to close. */
  shouldPop: false,
  focusSearchBar: false,
  searchCleared: false,
  searchSuggestions: absent<readonly AutocompleteResult[]>(),
}) {
  /**
   * Returns a copy of the state that doesn't close pages or focus the search bar a second time. Emit it to update the
   * views after other content has loaded, such as a banner.
   */
  withoutCommands(): SearchState {
    const commands = { shouldPop: false, focusSearchBar: false };
    return Object.assign(new SearchState(), this, commands);
  }
}

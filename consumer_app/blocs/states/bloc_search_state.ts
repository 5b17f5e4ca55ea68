import type { AutocompleteResult } from '../../model/search/autocomplete_response';
import type { SearchPageResult } from '../../model/search/search_page_result';
import { absent, blocState } from '../bloc_state';

export class SearchState extends blocState({
  searchPageResult: absent<SearchPageResult>(),
  noResults: false,
  isFetching: false,
  /** It is only the next page that is being fetched. */
  isFetchingNext: false,
  hasNetworkFailure: false,
  /** The pages that show the search close. */
  shouldPop: false,
  focusSearchBar: false,
  searchCleared: false,
  searchSuggestions: absent<readonly AutocompleteResult[]>(),
}) {
  /** For what arrives beside the search: all stays in sight, and nothing is asked for twice. */
  again(): SearchState {
    const asked = { shouldPop: false, focusSearchBar: false };
    return Object.assign(new SearchState(), this, asked);
  }
}

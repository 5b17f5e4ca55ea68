import type { SearchPageResult } from '../../model/search/search_page_result';
import { resultLists } from '../../model/search/search_result';
import { SearchType } from '../../model/search/search_type';
import { HeapService } from '../../services/heap_service';
import { SearchService } from '../../services/search_service';
import { SearchEventFetch } from '../events/bloc_search_event';
import type { SearchEventFetchNext } from '../events/bloc_search_event';
import type { SearchBloc } from '../search_bloc';
import { SearchState } from '../states/bloc_search_state';

/** Fetches the results of the latest search, page by page. */
export class ResultsLoader {
  /** For each event, the search that it belongs to. */
  private readonly editions = new WeakMap<SearchEventFetch | SearchEventFetchNext, number>();

  constructor(private readonly bloc: SearchBloc) {}

  /** "Retry" may be pressed in the dialog of a search that another one has replaced since. */
  isOutdated(event: SearchEventFetch | SearchEventFetchNext): boolean {
    const { edition } = this.bloc.pages;
    return (this.editions.get(event) ?? edition) !== edition;
  }

  async *fetch(event: SearchEventFetch | SearchEventFetchNext) {
    const { bloc } = this;
    const { pages } = bloc;
    const isFirst = event instanceof SearchEventFetch;
    if (isFirst) this.begin(event);
    const { edition } = pages;
    this.editions.set(event, edition);
    const isWanted = () => edition === pages.edition && bloc.searchStarted;
    // The customer is typing something else, so the list that asked is out of sight.
    if (!isWanted()) return;

    yield new SearchState({
      isFetching: true,
      isFetchingNext: !isFirst,
      searchPageResult: pages.merged,
    });
    const pageIndex = isFirst ? 0 : event.pageIndex;
    const caller = { event, bloc };
    const page = await SearchService.instance().fetchPage(bloc, pageIndex, caller, isWanted);
    if (!isWanted()) {
      console.log('A new search may have started and we no longer want to see these results');
    } else if (!page) {
      yield new SearchState({ hasNetworkFailure: true, searchPageResult: pages.merged });
    } else {
      const result = pages.store(page, pageIndex);
      if (isFirst && this.searchesAgain(event, result)) return;
      if (isFirst) this.track(event, result);
      yield this.stateOfResults();
      const { banners, searchType } = bloc;
      if (isFirst && (await banners.fetch(searchType, caller)) && isWanted()) {
        yield bloc.currentState?.again() ?? this.stateOfResults();
      }
    }
  }

  private begin({ options }: SearchEventFetch): void {
    const { bloc } = this;
    bloc.pages.startAnew();
    bloc.searchStarted = bloc.trackAutocomplete = bloc.trackSearchInput = true;
    bloc.searchText = options.text ?? bloc.searchText;
    bloc.searchType = options.searchType ?? bloc.searchType;
    bloc.filters = options.filters ?? bloc.filters;
    bloc.sortOrder = options.sortOrder ?? bloc.sortOrder;
  }

  /**
   * A search for nothing in particular becomes one for the first kind of which something was found. Of
   * cases and winemakers the back end has only told how many there are.
   */
  private searchesAgain({ options }: SearchEventFetch, { search }: SearchPageResult): boolean {
    const { bloc } = this;
    if (resultLists.some(({ type }) => type === bloc.searchType)) return false;
    bloc.searchType = search?.type;
    if (bloc.searchType) return false;
    const counted = [
      { searchType: SearchType.Case, total: search?.totalCases },
      { searchType: SearchType.Maker, total: search?.totalMakers },
    ].find(({ total }) => total);
    if (!counted) return false;
    bloc.emitEvent(new SearchEventFetch({ ...options, searchType: counted.searchType }));
    return true;
  }

  private track({ options }: SearchEventFetch, { spellingSuggestion }: SearchPageResult): void {
    const heap = HeapService.instance();
    const properties = this.bloc.buildSelectedFilterProperties();
    this.bloc.selectedFilterProperties = properties;
    if (options.customFilterApplied && properties) {
      heap.track('custom_filter_applied', { properties: () => properties });
    }
    if (!spellingSuggestion) return;
    const { inputText, correctedText } = spellingSuggestion;
    heap.track('spellcheck_applied', {
      properties: () => ({ input_text: inputText, corrected_text: correctedText }),
    });
  }

  private stateOfResults(): SearchState {
    const { hasMore, merged } = this.bloc.pages;
    return new SearchState({
      searchPageResult: merged,
      noResults: !merged?.search?.results.length,
      allPagesLoaded: !hasMore,
    });
  }
}

import { resultLists } from '../../model/search/search_result';
import { SearchType } from '../../model/search/search_type';
import { HeapService } from '../../services/heap_service';
import { SearchService } from '../../services/search_service';
import { SearchEventFetch } from '../events/bloc_search_event';
import type { SearchEventFetchNext } from '../events/bloc_search_event';
import { JoinedGroups } from '../groups/joined_groups';
import type { SearchBloc } from '../search_bloc';
import { SearchState } from '../states/bloc_search_state';

/** Fetches the results of the latest search, page by page. */
export class ResultsLoader {
  /** For each event, the search that it belongs to. */
  private readonly starts = new WeakMap<SearchEventFetch | SearchEventFetchNext, object>();

  constructor(private readonly bloc: SearchBloc) {}

  /** "Retry" may be pressed in the dialog of a search that another one has replaced since. */
  isOutdated(event: SearchEventFetch | SearchEventFetchNext): boolean {
    const { start } = this.bloc.pages.list;
    return (this.starts.get(event) ?? start) !== start;
  }

  async *fetch(event: SearchEventFetch | SearchEventFetchNext) {
    const { bloc } = this;
    const { pages } = bloc;
    const isFirst = event instanceof SearchEventFetch;
    if (isFirst) this.begin(event);
    const { start } = pages.list;
    this.starts.set(event, start);
    const isWanted = () => start === pages.list.start && bloc.searchStarted;
    // The customer is typing something else, so the list that asked is out of sight.
    if (!isWanted()) return;

    const caller = { event, bloc };
    const fetchPage = async (index: number) => {
      const page = await JoinedGroups.instance().read(
        () => SearchService.instance().fetchPage(bloc, index, caller, isWanted),
        ({ search }) => search?.groups ?? [],
      );
      return page && pages.pageOf(page, index);
    };
    for await (const state of pages.list.load(fetchPage, () => this.latestState(isFirst))) {
      if (!isWanted()) return;
      if (isFirst && !state.isFetching && this.searchesAgain(event)) return;
      yield state;
    }
    if (!isFirst || pages.list.hasFailed || !isWanted()) return;
    this.track(event);
    if ((await bloc.banners.fetch(bloc.searchType, caller)) && isWanted()) {
      yield bloc.currentState?.again() ?? this.latestState(isFirst);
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
  private searchesAgain({ options }: SearchEventFetch): boolean {
    const { bloc } = this;
    if (bloc.pages.list.hasFailed) return false;
    const search = bloc.pages.merged?.search;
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

  private track({ options }: SearchEventFetch): void {
    const spellingSuggestion = this.bloc.pages.merged?.spellingSuggestion;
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

  private latestState(isFirst: boolean): SearchState {
    const { list, merged: searchPageResult } = this.bloc.pages;
    if (list.isLoading) {
      return new SearchState({ isFetching: true, isFetchingNext: !isFirst, searchPageResult });
    }
    if (list.hasFailed) return new SearchState({ hasNetworkFailure: true, searchPageResult });
    return new SearchState({
      searchPageResult,
      noResults: !searchPageResult?.search?.results.length,
    });
  }
}

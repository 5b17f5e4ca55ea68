import { resultLists } from '../../model/search/search_result';
import { SearchType } from '../../model/search/search_type';
import { HeapService } from '../../services/heap_service';
import type { Search } from '../../services/search/search_parameters';
import { SearchService } from '../../services/search_service';
import type { EventReceiver } from '../bloc_event_state_base';
import type { EventProperties } from '../events/bloc_heap_event';
import { SearchEventFetch } from '../events/bloc_search_event';
import type { SearchEventFetchNext } from '../events/bloc_search_event';
import { JoinedGroups } from '../groups/joined_groups';
import { SearchState } from '../states/bloc_search_state';
import type { SearchBanners } from './search_banners';
import type { SearchPages } from './search_pages';

/** The part of the search bloc that `ResultsLoader` uses. */
interface CurrentSearch extends Search, EventReceiver {
  readonly currentState: SearchState | undefined;
  readonly pages: SearchPages;
  readonly banners: SearchBanners;
  /** True from the start of a search until the app requests suggestions for another one. */
  readonly searchStarted: boolean;
  searchType: SearchType | undefined;
  selectedFilterProperties: EventProperties | undefined;
  buildSelectedFilterProperties(): EventProperties | undefined;
}

/** Loads the results of the latest search page by page. Ignores stale responses. */
export class ResultsLoader {
  /**
   * The search that each event belongs to. A search is identified by the `generation` of the list of results, which
   * increases with each new search.
   */
  private readonly generations = new WeakMap<SearchEventFetch | SearchEventFetchNext, number>();

  constructor(private readonly bloc: CurrentSearch) {}

  /**
   * True if the event belongs to an earlier search, not to the current one. This happens if the customer taps "Retry"
   * in an old error dialog.
   */
  isStale(event: SearchEventFetch | SearchEventFetchNext): boolean {
    const { generation } = this.bloc.pages.list;
    return (this.generations.get(event) ?? generation) !== generation;
  }

  async *fetch(event: SearchEventFetch | SearchEventFetchNext) {
    const { bloc } = this;
    const { pages } = bloc;
    const isFirstPage = event instanceof SearchEventFetch;
    const { generation } = pages.list;
    this.generations.set(event, generation);
    const isWanted = () => generation === pages.list.generation && bloc.searchStarted;
    // Don't load another page of results while the customer is typing a new search: the list of results is then hidden.
    if (!isWanted()) return;

    const caller = { event, bloc };
    const fetchPage = async (index: number) => {
      const page = await JoinedGroups.instance().read(
        () => SearchService.instance().fetchPage(bloc, index, caller, isWanted),
        ({ search }) => search?.groups ?? [],
      );
      return page && pages.toListPage(page, index);
    };
    for await (const state of pages.list.load(fetchPage, () => this.latestState(isFirstPage))) {
      if (!isWanted()) return;
      if (isFirstPage && !state.isFetching && this.selectFoundType(event)) return;
      yield state;
    }
    if (!isFirstPage || pages.list.hasFailed || !isWanted()) return;
    this.track(event);
    if ((await bloc.banners.fetch(bloc.searchType, caller)) && isWanted()) {
      yield bloc.currentState?.withoutCommands() ?? this.latestState(isFirstPage);
    }
  }

  /**
   * After a search for all kinds of products, selects the first kind with results. The response can contain the number
   * of cases or winemakers, but an empty list. In that case, starts a search for only that kind, and returns true.
   */
  private selectFoundType({ options }: SearchEventFetch): boolean {
    const { bloc } = this;
    if (bloc.pages.list.hasFailed) return false;
    const search = bloc.pages.merged?.search;
    if (resultLists.some(({ type }) => type === bloc.searchType)) return false;
    bloc.searchType = search?.type;
    if (bloc.searchType) return false;
    const kindWithResults = [
      { searchType: SearchType.Case, total: search?.totalCases },
      { searchType: SearchType.Maker, total: search?.totalMakers },
    ].find(({ total }) => total);
    if (!kindWithResults) return false;
    bloc.emitEvent(new SearchEventFetch({ ...options, searchType: kindWithResults.searchType }));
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

  private latestState(isFirstPage: boolean): SearchState {
    const { list, merged: searchPageResult } = this.bloc.pages;
    if (list.isLoading) {
      return new SearchState({ isFetching: true, isFetchingNext: !isFirstPage, searchPageResult });
    }
    if (list.hasFailed) return new SearchState({ hasNetworkFailure: true, searchPageResult });
    return new SearchState({
      searchPageResult,
      noResults: !searchPageResult?.search?.results.length,
    });
  }
}

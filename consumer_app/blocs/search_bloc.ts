import type { Filter } from '../model/search/filter';
import type { SearchType } from '../model/search/search_type';
import type { SortOrder } from '../model/search/sort_order';
import { textsOf } from '../services/content_texts';
import { HeapService } from '../services/heap_service';
import { RuleService } from '../services/rule_service';
import { singletonProvider } from '../shared/provider_container';
import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { EventProperties } from './events/bloc_heap_event';
import {
  SearchEventAutocomplete,
  SearchEventCancel,
  SearchEventClear,
  SearchEventFetch,
  SearchEventFetchNext,
  SearchEventFetchTopMessage,
  SearchEventFilter,
  SearchEventHandleArguments,
  SearchEventInputChanged,
  SearchEventSearchPageVisibilityChanged,
  SearchEventSort,
} from './events/bloc_search_event';
import type { SearchEvent } from './events/bloc_search_event';
import { ResultsLoader } from './search/results_loader';
import { searchOfArguments } from './search/search_arguments';
import { SearchBanners } from './search/search_banners';
import { SearchPages } from './search/search_pages';
import { selectedFilterProperties } from './search/selected_filter_properties';
import { SuggestionsLoader } from './search/suggestions_loader';
import { SearchState } from './states/bloc_search_state';

const topMessagesPath = 'mobile-app-search-messaging.html';

/**
 * The customer's current search: its text and filters, and the results loaded so far. Views read these fields when a
 * new state is published.
 */
export class SearchBloc extends BlocEventStateBase<SearchEvent, SearchState> {
  static readonly instance = singleton('customer', () => new SearchBloc());

  searchText: string | undefined;
  searchType: SearchType | undefined;
  filters: readonly Filter[] | undefined;
  sortOrder: SortOrder | undefined;
  /** True from the start of a search until the app requests suggestions for another one. */
  searchStarted = false;
  /** True if a link has started a search, and the search page still has to open the page with the results. */
  awaitsResultsPage = false;
  selectedFilterProperties: EventProperties | undefined;
  topMessages: string[] | undefined;
  trackAutocomplete = true;
  trackSearchInput = true;

  readonly pages = new SearchPages();
  readonly banners = new SearchBanners();
  private readonly results = new ResultsLoader(this);
  private readonly suggestions = new SuggestionsLoader(this);
  private searchPageHidden = false;

  protected async *eventHandler(event: SearchEvent): AsyncGenerator<SearchState> {
    if (event.requiresVisiblePage && this.searchPageHidden) return;
    const isFetch = event instanceof SearchEventFetch || event instanceof SearchEventFetchNext;
    if (isFetch && this.results.isStale(event)) return;
    if (event.resetSearch) this.resetSearch();

    if (event instanceof SearchEventHandleArguments) yield* this.handleArguments(event);
    else if (event instanceof SearchEventAutocomplete) yield* this.suggestions.fetch(event);
    else if (isFetch) {
      if (event instanceof SearchEventFetch) this.beginSearch(event);
      yield* this.results.fetch(event);
    } else if (event instanceof SearchEventFilter) {
      const { filters } = event;
      this.refineSearch({ filters, customFilterApplied: true, requiresVisiblePage: false });
    } else if (event instanceof SearchEventSort) this.refineSearch({ sortOrder: event.sortOrder });
    else if (event instanceof SearchEventClear) yield new SearchState({ searchCleared: true });
    else if (event instanceof SearchEventCancel) yield new SearchState({ shouldPop: true });
    else if (event instanceof SearchEventSearchPageVisibilityChanged) {
      this.searchPageHidden = !event.visible;
    } else if (event instanceof SearchEventInputChanged) this.trackInput();
    else if (event instanceof SearchEventFetchTopMessage) yield* this.fetchTopMessages(event);
    else event satisfies never;
  }

  /** Returns `awaitsResultsPage`, and resets it. If true, the caller must open the results page. */
  takeResultsPage(): boolean {
    const isAwaited = this.awaitsResultsPage;
    this.awaitsResultsPage = false;
    return isAwaited;
  }

  buildSelectedFilterProperties(): EventProperties | undefined {
    return selectedFilterProperties(this.filters, this.pages.merged, this.searchType);
  }

  private resetSearch(): void {
    this.pages.clearAll();
    this.suggestions.cancel();
    this.searchText = this.searchType = this.filters = this.sortOrder = undefined;
    this.trackAutocomplete = this.trackSearchInput = true;
  }

  private beginSearch({ options }: SearchEventFetch): void {
    this.pages.clearResults();
    this.searchStarted = this.trackAutocomplete = this.trackSearchInput = true;
    this.searchText = options.text ?? this.searchText;
    this.searchType = options.searchType ?? this.searchType;
    this.filters = options.filters ?? this.filters;
    this.sortOrder = options.sortOrder ?? this.sortOrder;
  }

  /** Repeats the current search with another filter or sort order. */
  private refineSearch(change: SearchEventFetch['options']): void {
    this.emitEvent(new SearchEventFetch({ ...change, resetSearch: false }));
  }

  private *handleArguments({ tabArguments }: SearchEventHandleArguments) {
    if ('startSearch' in tabArguments) {
      yield new SearchState({ focusSearchBar: true });
      return;
    }
    // Set this before the search starts, so that the previous results page doesn't clear the new search when it closes.
    this.awaitsResultsPage = true;
    const search = searchOfArguments(tabArguments);
    this.emitEvent(new SearchEventFetch({ ...search, requiresVisiblePage: false }));
  }

  private trackInput(): void {
    if (!this.trackSearchInput) return;
    this.trackSearchInput = false;
    HeapService.instance().track('search_bar_input');
  }

  private async *fetchTopMessages(event: SearchEventFetchTopMessage) {
    const caller = { event, bloc: this };
    const content = await RuleService.instance().fetchContentResponse(topMessagesPath, caller);
    if (content) this.topMessages = [];
    for (const [name, text] of textsOf(content ?? {})) {
      if (name.includes('topMessage')) this.topMessages?.push(text);
    }
    yield this.currentState?.withoutCommands() ?? new SearchState();
  }
}

export const searchBlocProvider = singletonProvider(SearchBloc.instance);

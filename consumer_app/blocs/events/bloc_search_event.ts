import type { Filter } from '../../model/search/filter';
import type { SearchType } from '../../model/search/search_type';
import type { SortOrder } from '../../model/search/sort_order';
import { BlocEvent } from '../bloc_event_state_base';
import type { TabArguments } from './bloc_bottom_navigation_event';

abstract class SearchEventBase extends BlocEvent {
  /** If true, the bloc clears the current search before it handles this event. */
  readonly resetSearch: boolean = false;
  /** If true, the bloc ignores this event while the filter page covers the results. */
  readonly requiresVisiblePage: boolean = true;
}

interface FetchOptions {
  readonly text?: string | undefined;
  readonly searchType?: SearchType | undefined;
  readonly filters?: readonly Filter[] | undefined;
  readonly sortOrder?: SortOrder | undefined;
  /** Set if the customer has chosen the filters on the filter page. Analytics then records them. */
  readonly customFilterApplied?: boolean;
  readonly resetSearch?: boolean;
  readonly requiresVisiblePage?: boolean;
}

/**
 * Starts a new search. If `resetSearch` is false, repeats the current search instead, with only the given options
 * changed.
 */
export class SearchEventFetch extends SearchEventBase {
  protected readonly _kind = 'fetch';
  override readonly resetSearch: boolean;
  override readonly requiresVisiblePage: boolean;

  constructor(readonly options: FetchOptions = {}) {
    super();
    this.resetSearch = options.resetSearch ?? true;
    this.requiresVisiblePage = options.requiresVisiblePage ?? true;
  }
}

/** Loads the next page of results, or the one that failed. */
export class SearchEventFetchNext extends SearchEventBase {
  protected readonly _kind = 'fetchNext';
  // Handle this event even while the filter page covers the results. The list requests each page only once, so an
  // ignored page would never load.
  override readonly requiresVisiblePage = false;
}

/** Loads suggestions for the text typed so far. */
export class SearchEventAutocomplete extends SearchEventBase {
  protected readonly _kind = 'autocomplete';

  constructor(readonly query: string) {
    super();
  }
}

export class SearchEventInputChanged extends SearchEventBase {
  protected readonly _kind = 'inputChanged';
}

export class SearchEventFilter extends SearchEventBase {
  protected readonly _kind = 'filter';
  override readonly requiresVisiblePage = false;

  constructor(readonly filters: readonly Filter[]) {
    super();
  }
}

export class SearchEventSort extends SearchEventBase {
  protected readonly _kind = 'sort';

  constructor(readonly sortOrder: SortOrder) {
    super();
  }
}

export class SearchEventClear extends SearchEventBase {
  protected readonly _kind = 'clear';
  override readonly resetSearch = true;
  override readonly requiresVisiblePage = false;
}

/** Cancels the search and closes the pages that show it. */
export class SearchEventCancel extends SearchEventBase {
  protected readonly _kind = 'cancel';
  override readonly resetSearch = true;
  override readonly requiresVisiblePage = false;
}

/** Sent when a link or another page opens the search tab. `tabArguments` contain the search to start, if any. */
export class SearchEventHandleArguments extends SearchEventBase {
  protected readonly _kind = 'handleArguments';
  override readonly resetSearch = true;
  // Handle this event even while the filter page covers the results of the previous search. The new search opens its
  // own results page.
  override readonly requiresVisiblePage = false;

  constructor(readonly tabArguments: TabArguments) {
    super();
  }
}

export class SearchEventFetchTopMessage extends SearchEventBase {
  protected readonly _kind = 'fetchTopMessage';
}

/** Sent when the filter page opens on top of the results, and when it closes. */
export class SearchEventSearchPageVisibilityChanged extends SearchEventBase {
  protected readonly _kind = 'visibilityChanged';
  override readonly requiresVisiblePage = false;

  constructor(readonly visible: boolean) {
    super();
  }
}

export type SearchEvent =
  | SearchEventFetch
  | SearchEventFetchNext
  | SearchEventAutocomplete
  | SearchEventInputChanged
  | SearchEventFilter
  | SearchEventSort
  | SearchEventClear
  | SearchEventCancel
  | SearchEventHandleArguments
  | SearchEventFetchTopMessage
  | SearchEventSearchPageVisibilityChanged;

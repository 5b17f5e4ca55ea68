import type { Filter } from '../../model/search/filter';
import type { SearchType } from '../../model/search/search_type';
import type { SortOrder } from '../../model/search/sort_order';
import { BlocEvent } from '../bloc_event_state_base';
import type { TabArguments } from './bloc_bottom_navigation_event';

abstract class SearchEventBase extends BlocEvent {
  /** Forgets the search there is before this event is handled. */
  readonly resetSearch: boolean = false;
  /** Whether the event means nothing while the filters lie above the results. */
  readonly requiresVisiblePage: boolean = true;
}

interface FetchOptions {
  readonly text?: string | undefined;
  readonly searchType?: SearchType | undefined;
  readonly filters?: readonly Filter[] | undefined;
  readonly sortOrder?: SortOrder | undefined;
  /** The customer has chosen the filters. */
  readonly customFilterApplied?: boolean;
  readonly resetSearch?: boolean;
  readonly requiresVisiblePage?: boolean;
}

/** Searches. What is not given stays as it was, which after a reset is nothing. */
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
  // The list is filled while the filters lie above it, and does not ask again once they are gone.
  override readonly requiresVisiblePage = false;
}

/** Asks what the customer may mean by what is typed so far. */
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

/** Ends the search, and closes the pages that show it. */
export class SearchEventCancel extends SearchEventBase {
  protected readonly _kind = 'cancel';
  override readonly resetSearch = true;
  override readonly requiresVisiblePage = false;
}

/** What a link, or another feature, wants the search tab to show. */
export class SearchEventHandleArguments extends SearchEventBase {
  protected readonly _kind = 'handleArguments';
  override readonly resetSearch = true;
  // The results will be another page, so the filters above the present ones do not matter.
  override readonly requiresVisiblePage = false;

  constructor(readonly tabArguments: TabArguments) {
    super();
  }
}

export class SearchEventFetchTopMessage extends SearchEventBase {
  protected readonly _kind = 'fetchTopMessage';
}

/** Whether the results are in sight, or lie below the filters. */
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

import type { FilterValue } from '../../model/search/filter';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads the next page. With `reset`, loads the first page again, unless the list is cached. */
export class RecommendedEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
  readonly reset: boolean;

  constructor({ reset }: { reset: boolean }) {
    super();
    this.reset = reset;
  }
}

/** Selects a filter, or clears it if it was selected. Only one can be selected at a time. Without a value, none is. */
export class RecommendedEventFilterChange extends BlocEvent {
  protected readonly _kind = 'filterChange';

  constructor(readonly filterValue?: FilterValue) {
    super();
  }
}

export class RecommendedEventRefreshCache extends BlocEvent {
  protected readonly _kind = 'refreshCache';
}

export type RecommendedEvent =
  | RecommendedEventFetch
  | RecommendedEventFilterChange
  | RecommendedEventRefreshCache;

import type { FilterValue } from '../../model/search/filter';
import { BlocEvent } from '../bloc_event_state_base';

/**
 * Loads the next page, or the first one if `reset` is set. With `reset`, does nothing if the bloc caches results and
 * has already loaded the list.
 */
export class RecommendedEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
  readonly reset: boolean;

  constructor({ reset }: { reset: boolean }) {
    super();
    this.reset = reset;
  }
}

/** Selects one filter instead of the previous one. Selects none if `filterValue` is missing or already selected. */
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

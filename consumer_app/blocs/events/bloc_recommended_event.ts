import type { FilterValue } from '../../model/search/filter';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads the next page, or the first one again. */
export class RecommendedEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
  readonly reset: boolean;

  constructor({ reset }: { reset: boolean }) {
    super();
    this.reset = reset;
  }
}

/** Chooses a filter, or takes it back. Only one can be chosen; without a value none is afterwards. */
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

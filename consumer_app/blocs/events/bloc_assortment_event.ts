import type { AssortmentType } from '../../model/product/assortment_type';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads the first page of a list. Does nothing if the bloc caches results and has already loaded this list. */
export class AssortmentEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly assortmentType: AssortmentType) {
    super();
  }
}

/** Loads the next page of a list, or retries the one that failed. */
export class AssortmentEventFetchNextPage extends BlocEvent {
  protected readonly _kind = 'fetchNextPage';

  constructor(readonly assortmentType: AssortmentType) {
    super();
  }
}

/** Reloads the first page of each list of the bloc. */
export class AssortmentEventRefreshCache extends BlocEvent {
  protected readonly _kind = 'refreshCache';
}

export type AssortmentEvent =
  | AssortmentEventFetch
  | AssortmentEventFetchNextPage
  | AssortmentEventRefreshCache;

import type { AssortmentType } from '../../model/product/assortment_type';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads the first page of a list, unless the list is cached. */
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

/** Reloads every list that has been loaded, from its first page. */
export class AssortmentEventRefreshCache extends BlocEvent {
  protected readonly _kind = 'refreshCache';
}

export type AssortmentEvent =
  | AssortmentEventFetch
  | AssortmentEventFetchNextPage
  | AssortmentEventRefreshCache;

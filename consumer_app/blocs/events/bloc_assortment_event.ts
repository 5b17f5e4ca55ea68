import type { AssortmentType } from '../../model/product/assortment_type';
import { BlocEvent } from '../bloc_event_state_base';

/** Begins a list, unless it is kept. */
export class AssortmentEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  constructor(readonly assortmentType: AssortmentType) {
    super();
  }
}

/** Loads what follows, or again what failed. */
export class AssortmentEventFetchNextPage extends BlocEvent {
  protected readonly _kind = 'fetchNextPage';

  constructor(readonly assortmentType: AssortmentType) {
    super();
  }
}

/** Begins every list anew. */
export class AssortmentEventRefreshCache extends BlocEvent {
  protected readonly _kind = 'refreshCache';
}

export type AssortmentEvent =
  | AssortmentEventFetch
  | AssortmentEventFetchNextPage
  | AssortmentEventRefreshCache;

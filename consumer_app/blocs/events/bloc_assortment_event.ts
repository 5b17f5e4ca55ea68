import type { AssortmentType } from '../../model/product/assortment_type';
import { BlocEvent } from '../bloc_event_state_base';

export class AssortmentEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';

  /** Pages count from 0. */
  constructor(
    readonly assortmentType: AssortmentType,
    readonly page: number,
  ) {
    super();
  }
}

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

import { BlocEvent } from '../bloc_event_state_base';

/** The customer's lists of wines, which the back end stores. */
export enum MyProductsType {
  all = 'MyProductsType.all',
  bought = 'MyProductsType.bought',
  favourites = 'MyProductsType.favourites',
  ratable = 'MyProductsType.ratable',
  rated = 'MyProductsType.rated',
  unrated = 'MyProductsType.unrated',
  wishlist = 'MyProductsType.wishlist',
}

interface FetchOptions {
  search?: string;
  forceReload?: boolean;
  removedId?: number | undefined;
}

/**
 * Loads a list from its first page. A bloc with `cacheResults` keeps a list that is already loaded and not empty. Set
 * `forceReload` to reload it anyway.
 */
export class MyProductsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
  readonly search: string;
  readonly forceReload: boolean;
  /** The id of a wine to remove from the list at once, before the reload has ended. */
  readonly removedId: number | undefined;

  constructor(
    readonly type: MyProductsType,
    { search = '', forceReload = false, removedId }: FetchOptions = {},
  ) {
    super();
    this.search = search;
    this.forceReload = forceReload;
    this.removedId = removedId;
  }
}

/** Loads the next page of the current list, or retries the one that failed. */
export class MyProductsEventFetchMore extends BlocEvent {
  protected readonly _kind = 'fetchMore';
}

export class MyProductsEventRefreshCache extends BlocEvent {
  protected readonly _kind = 'refreshCache';
}

export type MyProductsEvent =
  | MyProductsEventFetch
  | MyProductsEventFetchMore
  | MyProductsEventRefreshCache;

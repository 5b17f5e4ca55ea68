import { BlocEvent } from '../bloc_event_state_base';

/** The lists that the back end keeps for each customer. */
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
  without?: number | undefined;
}

/** Begins a list anew. */
export class MyProductsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
  readonly search: string;
  readonly forceReload: boolean;
  /** The wine that the customer has just taken out. It goes at once, whenever the new list comes. */
  readonly without: number | undefined;

  constructor(
    readonly type: MyProductsType,
    { search = '', forceReload = false, without }: FetchOptions = {},
  ) {
    super();
    this.search = search;
    this.forceReload = forceReload;
    this.without = without;
  }
}

/** Loads the next page of the list that is there, or the one that failed. */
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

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

/** Begins a list anew. */
export class MyProductsEventFetch extends BlocEvent {
  protected readonly _kind = 'fetch';
  readonly search: string;
  readonly forceReload: boolean;

  constructor(
    readonly type: MyProductsType,
    { search = '', forceReload = false } = {},
  ) {
    super();
    this.search = search;
    this.forceReload = forceReload;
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

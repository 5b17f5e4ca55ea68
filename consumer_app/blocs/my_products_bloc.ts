import { MyProductsPageResult } from '../model/my_product';
import type { MyProduct } from '../model/my_product';
import { callBackEnd } from '../services/http/back_end_call';
import { path } from '../shared/url';
import { definedItems } from '../shared/defined_items';
import { BlocEventStateBase } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import {
  MyProductsEventFetch,
  MyProductsEventFetchMore,
  MyProductsEventRefreshCache,
  MyProductsType,
} from './events/bloc_my_products_event';
import type { MyProductsEvent } from './events/bloc_my_products_event';
import { fetchAtLeast } from './pieces/fetch_at_least';
import { PagedList } from './pieces/paged_list';
import type { Page } from './pieces/paged_list';

const filters: Readonly<Record<MyProductsType, string>> = {
  [MyProductsType.all]: '',
  [MyProductsType.bought]: 'BOUGHT',
  [MyProductsType.favourites]: 'FAVOURITES',
  [MyProductsType.ratable]: 'RATABLE',
  [MyProductsType.rated]: 'RATED',
  [MyProductsType.unrated]: 'UNRATED',
  [MyProductsType.wishlist]: 'WISHLIST',
};

/**
 * Loads a list of the customer's wines, such as their favourites. Each view that shows such a list has its own bloc.
 */
export class MyProductsBloc extends BlocEventStateBase<MyProductsEvent, FieldsChanged> {
  readonly products = new PagedList<MyProduct>(0);
  private type = MyProductsType.all;
  private search = '';
  private readonly cacheResults: boolean;

  /** Set `cacheResults` to keep a loaded list on later visits. */
  constructor({ cacheResults = false } = {}) {
    super();
    this.cacheResults = cacheResults;
  }

  protected async *eventHandler(event: MyProductsEvent): AsyncGenerator<FieldsChanged> {
    const { products } = this;
    let minCount = 0;
    if (event instanceof MyProductsEventFetch) {
      const isSameList = event.type === this.type && event.search === this.search;
      const isLoaded = isSameList && products.items !== undefined && products.items.length > 0;
      if (this.cacheResults && isLoaded && !event.forceReload) {
        yield new FieldsChanged();
        return;
      }
      this.type = event.type;
      this.search = event.search;
      products.startOver({ keepsItems: isSameList });
      if (event.forceReload) minCount = products.items?.length ?? 0;
      if (event.removedId !== undefined) products.remove(({ id }) => id === event.removedId);
    } else if (event instanceof MyProductsEventRefreshCache) {
      products.startOver();
      minCount = products.items?.length ?? 0;
    } else if (!(event instanceof MyProductsEventFetchMore)) event satisfies never;

    const { generation } = products;
    const fetch = async (cursor: number) => {
      // Stop loading further pages if the customer has closed the page or switched to another list, or if a newer
      // reload has begun.
      if (this.isDisposed || generation !== products.generation) return undefined;
      return this.fetchPage(cursor, event);
    };
    yield* products.load(
      (cursor) => fetchAtLeast(fetch, cursor, minCount),
      () => new FieldsChanged(),
    );
  }

  private fetchPage(
    firstResult: number,
    event: MyProductsEvent,
  ): Promise<Page<MyProduct, number> | undefined> {
    return callBackEnd({ event, bloc: this }, 'get', path`customer/wines/ratings`, {
      query: { firstResult, filter: filters[this.type], search: this.search },
      // The back end responds with 404 if the list is empty, or has no further page.
      codes: { 404: (): Page<MyProduct, number> => ({ items: [] }) },
      read: (data) => {
        const { ratings, moreToLoad = false } = MyProductsPageResult.fromJson(data);
        if (!ratings) throw new Error('A page of own wines has no wines');
        return {
          items: definedItems(ratings),
          next: moreToLoad ? firstResult + ratings.length : undefined,
        };
      },
    });
  }
}

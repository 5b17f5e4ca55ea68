import type { AssortmentResponse } from '../model/assortment_response';
import { AssortmentType } from '../model/product/assortment_type';
import type { Product } from '../model/product/product';
import { AssortmentService } from '../services/assortment_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { Caller } from './bloc_event_state_base';
import { FieldsChanged } from './bloc_state';
import {
  AssortmentEventFetch,
  AssortmentEventFetchNextPage,
  AssortmentEventRefreshCache,
} from './events/bloc_assortment_event';
import type { AssortmentEvent } from './events/bloc_assortment_event';
import { PagedList } from './pieces/paged_list';
import type { Page } from './pieces/paged_list';
import { definedItems } from '../shared/defined_items';

/** Loads assortments: lists of products that the shop's editors have put together. */
export class AssortmentBloc extends BlocEventStateBase<AssortmentEvent, FieldsChanged> {
  private readonly lists = new Map<AssortmentType, PagedList<Product>>();
  private readonly cacheResults: boolean;

  /** Set `cacheResults` to load each list only once, until `AssortmentEventRefreshCache` reloads it. */
  constructor({ cacheResults = false } = {}) {
    super();
    this.cacheResults = cacheResults;
  }

  listOf(type: AssortmentType): PagedList<Product> {
    const list = this.lists.get(type) ?? new PagedList<Product>(0);
    this.lists.set(type, list);
    return list;
  }

  protected async *eventHandler(event: AssortmentEvent): AsyncGenerator<FieldsChanged> {
    if (event instanceof AssortmentEventRefreshCache) {
      for (const [type, list] of this.lists) {
        list.startOver();
        this.emitEvent(new AssortmentEventFetchNextPage(type));
      }
      return;
    }
    const { assortmentType: type } = event;
    const list = this.listOf(type);
    if (event instanceof AssortmentEventFetch) {
      const isCached = this.cacheResults && list.items !== undefined;
      if (isCached) return;
      list.startOver();
    } else if (!(event instanceof AssortmentEventFetchNextPage)) event satisfies never;
    yield* list.load(
      (page) => this.fetchPage(type, page, { event, bloc: this }),
      () => new FieldsChanged(),
    );
  }

  private async fetchPage(
    type: AssortmentType,
    page: number,
    caller: Caller,
  ): Promise<Page<Product, number> | undefined> {
    const service = AssortmentService.instance();
    const response = await service.fetchProductAssortment(type, page, caller);
    if (!response?.products) return undefined;
    if (type === AssortmentType.SVOCases) await offerToReserve(response.products, caller);
    return {
      items: definedItems(response.products),
      next: response.moreToLoad ? page + 1 : undefined,
    };
  }
}

/**
 * Adds to each case the subscriptions with which the customer can reserve it. Imports the service only when called, so
 * that its code doesn't load at launch.
 */
async function offerToReserve(
  products: NonNullable<AssortmentResponse['products']>,
  caller: Caller,
): Promise<void> {
  const { SubscriptionService } = await import('../services/subscription_service');
  const cases = definedItems(products);
  await SubscriptionService.instance().appendSubscriptionsToProducts(cases, caller);
}

import type { AssortmentResponse } from '../model/assortment_response';
import { AssortmentType } from '../model/product/assortment_type';
import type { Product } from '../model/product/product';
import { AssortmentService } from '../services/assortment_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { Caller } from './bloc_event_state_base';
import {
  AssortmentEventFetch,
  AssortmentEventFetchNextPage,
  AssortmentEventRefreshCache,
} from './events/bloc_assortment_event';
import type { AssortmentEvent } from './events/bloc_assortment_event';
import { AssortmentState } from './states/bloc_assortment_state';

interface LoadedPages {
  readonly products: readonly Product[];
  readonly moreToLoad: boolean;
}

const none: readonly Product[] = [];

/** Loads the lists of products that the shop's editors keep, page by page. */
export class AssortmentBloc extends BlocEventStateBase<AssortmentEvent, AssortmentState> {
  readonly assortmentService = AssortmentService.instance();
  /** An entry for each list that was ever asked for. It stays until its successor's first page is there. */
  readonly responses = new Map<AssortmentType, LoadedPages | undefined>();
  readonly fetchingMore = new Map<AssortmentType, boolean>();
  private readonly failed = new Set<AssortmentType>();
  /** How many pages each list has. A refresh begins them anew. */
  private pagesLoaded = new Map<AssortmentType, number>();
  private readonly cacheResults: boolean;

  /** With `cacheResults`, a page that is there already is not asked for again. */
  constructor({ cacheResults = false } = {}) {
    super();
    this.cacheResults = cacheResults;
  }

  /** The same list until another page has come. */
  getProducts(type: AssortmentType): readonly Product[] | undefined {
    return this.responses.get(type)?.products;
  }

  moreToLoad(type: AssortmentType): boolean {
    return !this.failed.has(type) && (this.responses.get(type)?.moreToLoad ?? false);
  }

  isFetching(type: AssortmentType): boolean {
    return this.fetchingMore.get(type) ?? true;
  }

  /** Whether the page that was asked for last could not be loaded. */
  hasFailed(type: AssortmentType): boolean {
    return this.failed.has(type);
  }

  protected async *eventHandler(event: AssortmentEvent) {
    if (event instanceof AssortmentEventFetch) yield* this.fetch(event);
    else if (event instanceof AssortmentEventFetchNextPage) this.fetchNextPage(event);
    else if (event instanceof AssortmentEventRefreshCache) this.refreshCache();
    else event satisfies never;
  }

  protected override failureState(): AssortmentState {
    return new AssortmentState({ canLoadMore: false });
  }

  private async *fetch(event: AssortmentEventFetch) {
    const { assortmentType: type, page } = event;
    const { pagesLoaded, responses } = this;
    if (!responses.has(type)) responses.set(type, undefined);
    if (this.cacheResults && page < (pagesLoaded.get(type) ?? 0)) {
      yield new AssortmentState();
      return;
    }
    this.failed.delete(type);
    if (page === 0) yield new AssortmentState({ isFetching: true });

    const caller = { event, bloc: this };
    const reply = await this.assortmentService.fetchProductAssortment(type, page, caller);
    if (type === AssortmentType.SVOCases && reply?.products) {
      await offerToReserve(reply.products, caller);
    }
    // The list has begun anew since, and this page belongs to the old one.
    if (pagesLoaded !== this.pagesLoaded) return;

    // A second attempt may overtake the first: each page counts once.
    if (page >= (pagesLoaded.get(type) ?? 0)) {
      if (!reply?.products) {
        this.failed.add(type);
        yield this.failureState();
        return;
      }
      const former = page === 0 ? none : (this.getProducts(type) ?? none);
      responses.set(type, joined(former, reply));
      pagesLoaded.set(type, page + 1);
      this.failed.delete(type);
    }
    this.fetchingMore.set(type, false);
    yield new AssortmentState({ canLoadMore: true });
  }

  private fetchNextPage({ assortmentType: type }: AssortmentEventFetchNextPage): void {
    const page = this.pagesLoaded.get(type);
    // Right after a refresh there is no first page yet that another could follow.
    if (page === undefined || this.isFetching(type)) return;
    this.fetchingMore.set(type, true);
    this.emitEvent(new AssortmentEventFetch(type, page));
  }

  private refreshCache(): void {
    this.pagesLoaded = new Map();
    for (const type of this.responses.keys()) this.emitEvent(new AssortmentEventFetch(type, 0));
  }
}

/** Reserved cases stand on a page of their own, so their service is no part of the start. */
async function offerToReserve(
  products: NonNullable<AssortmentResponse['products']>,
  caller: Caller,
): Promise<void> {
  const { SubscriptionService } = await import('../services/subscription_service');
  const present = products.filter((product) => product !== undefined);
  await SubscriptionService.instance().appendSubscriptionsToProducts(present, caller);
}

const joined = (
  former: readonly Product[],
  { moreToLoad = false, products = [] }: AssortmentResponse,
): LoadedPages => ({
  products: [...former, ...products.filter((product) => product !== undefined)],
  moreToLoad,
});

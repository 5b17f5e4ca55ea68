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

/** Loads the lists of products that the shop's editors keep, page by page. */
export class AssortmentBloc extends BlocEventStateBase<AssortmentEvent, AssortmentState> {
  readonly assortmentService = AssortmentService.instance();
  /** The latest reply for each list, holding the products of all its pages. */
  responses = new Map<AssortmentType, AssortmentResponse | undefined>();
  /** The page that each list has asked for last. */
  readonly pageNumbers = new Map<AssortmentType, number>();
  readonly fetchingMore = new Map<AssortmentType, boolean>();
  private pagesLoaded = new Map<AssortmentType, number>();

  getProducts(type: AssortmentType): Product[] | undefined {
    return this.responses.get(type)?.products?.filter((product) => product !== undefined);
  }

  moreToLoad(type: AssortmentType): boolean {
    return this.responses.get(type)?.moreToLoad ?? false;
  }

  isFetching(type: AssortmentType): boolean {
    return this.fetchingMore.get(type) ?? true;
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
    const { responses } = this;
    this.pageNumbers.set(type, page);
    if (!responses.has(type)) responses.set(type, undefined);
    if (page === 0) yield new AssortmentState({ isFetching: true });

    const caller = { event, bloc: this };
    const reply = await this.assortmentService.fetchProductAssortment(type, page, caller);
    if (type === AssortmentType.SVOCases && reply?.products) {
      await offerToReserve(reply.products, caller);
    }
    // The list has begun anew since, and this page belongs to the old one.
    if (responses !== this.responses) return;

    const pagesLoaded = this.pagesLoaded.get(type) ?? 0;
    // A second attempt may overtake the first: each page counts once.
    if (page >= pagesLoaded) {
      const held = responses.get(type);
      if (!reply?.products) {
        if (held) held.moreToLoad = false;
        yield this.failureState();
        return;
      }
      reply.products = [...(held?.products ?? []), ...reply.products];
      responses.set(type, reply);
      this.pagesLoaded.set(type, page + 1);
    }
    this.fetchingMore.set(type, false);
    yield new AssortmentState({ canLoadMore: true });
  }

  private fetchNextPage({ assortmentType: type }: AssortmentEventFetchNextPage): void {
    const page = this.pageNumbers.get(type);
    // Right after a refresh there is no first page yet that another could follow.
    if (page === undefined || !this.responses.get(type) || this.isFetching(type)) return;
    this.fetchingMore.set(type, true);
    this.emitEvent(new AssortmentEventFetch(type, page + 1));
  }

  private refreshCache(): void {
    const types = [...this.responses.keys()];
    this.responses = new Map();
    this.pagesLoaded = new Map();
    for (const type of types) this.emitEvent(new AssortmentEventFetch(type, 0));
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

import type { Product } from '../model/product/product';
import { RecommendedProductsResponse } from '../model/product/recommended_products_response';
import type { FilterValue } from '../model/search/filter';
import { callBackEnd } from '../services/http/back_end_call';
import { ProductService } from '../services/product_service';
import { recommendedTexts as texts } from '../strings/uk/recommended_texts';
import { path } from '../shared/web_address';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  RecommendedEventFetch,
  RecommendedEventFilterChange,
  RecommendedEventRefreshCache,
} from './events/bloc_recommended_event';
import type { RecommendedEvent } from './events/bloc_recommended_event';
import { categoryFilters, styleFilters } from './recommended/recommendation_filters';
import { RecommendedState } from './states/bloc_recommended_state';

const limit = 10;

/** Stands in the catalogue for tests of the shop's own. */
const dummyProduct = 'dummy-product';

type Page = { products: Product[]; lastProductId: number | undefined } | undefined;

const isSelected = ({ selected }: FilterValue) => selected;

const isForSale = ({ stockLevel = 0, urlString }: Product) =>
  stockLevel >= 1 && urlString !== dummyProduct;

/** The wines that should suit the customer, page by page. Each place that shows them has a bloc of its own. */
export class RecommendedBloc extends BlocEventStateBase<RecommendedEvent, RecommendedState> {
  readonly cacheResults: boolean;
  readonly categoryFilters = categoryFilters();
  readonly styleFilters = styleFilters();
  /** None until the first reply. A new list each time that something is added. */
  products: Product[] | undefined;
  moreToLoad = true;
  /** The filters that the last request took. */
  selectedCategory: FilterValue | undefined;
  selectedStyle: FilterValue | undefined;
  private startFrom: number | undefined;
  /** The page that was asked for last: views ask again and again while they are near the end. */
  private requested: { startFrom: number | undefined } | undefined;
  /** "Retry" sends it once more. */
  private failedEvent: RecommendedEvent | undefined;

  constructor({ cacheResults = false } = {}) {
    super();
    this.cacheResults = cacheResults;
  }

  /** The rows of the filter page: headings, each with its filters below it. */
  get filterList(): readonly (string | FilterValue)[] {
    return [texts.category, ...this.categoryFilters, texts.wineStyle, ...this.styleFilters];
  }

  protected async *eventHandler(event: RecommendedEvent) {
    if (event instanceof RecommendedEventFetch) yield* this.fetch(event);
    else if (event instanceof RecommendedEventFilterChange) yield this.changeFilter(event);
    else if (event instanceof RecommendedEventRefreshCache) {
      this.beginAnew();
      this.emitEvent(new RecommendedEventFetch({ reset: true }));
    } else event satisfies never;
  }

  protected override failureState(): RecommendedState {
    return new RecommendedState({ hasNetworkFailure: true });
  }

  private async *fetch(event: RecommendedEventFetch) {
    const triesAgain =
      this.failedEvent !== undefined && (event.reset || this.failedEvent === event);
    if (triesAgain) this.requested = this.failedEvent = undefined;
    if (event.reset) {
      if (this.cacheResults && this.products) {
        yield new RecommendedState();
        return;
      }
      this.beginAnew();
    }
    const { startFrom } = this;
    if (!this.moreToLoad || (this.requested && this.requested.startFrom === startFrom)) return;
    const request = (this.requested = { startFrom });
    yield new RecommendedState({ isFetching: true });

    const page = await this.loadPage(startFrom, event);
    // The list has begun anew since, perhaps with another filter.
    if (this.requested !== request) return;
    if (!page) {
      this.failedEvent = event;
      yield this.failureState();
      return;
    }
    this.startFrom = page.lastProductId;
    this.moreToLoad = page.lastProductId !== undefined;
    this.products = [...(this.products ?? []), ...page.products];
    yield new RecommendedState();
  }

  /** Nothing when it failed. */
  private async loadPage(startFrom: number | undefined, event: RecommendedEvent): Promise<Page> {
    const caller = { event, bloc: this };
    const category = (this.selectedCategory = this.categoryFilters.find(isSelected))?.value;
    const style = (this.selectedStyle = this.styleFilters.find(isSelected))?.value;
    const reply = await callBackEnd(caller, 'get', path`products/recommendations`, {
      query: {
        ...(category !== undefined && { category }),
        ...(style !== undefined && { style }),
        preferenceLevel: style === undefined ? 'LIKE' : 'DISLIKE',
        limit,
        filterPreviousPurchases: true,
        ...(startFrom !== undefined && { startFrom }),
      },
      read: (data) => RecommendedProductsResponse.fromJson(data),
    });
    if (!reply) return undefined;
    const ids = (reply.recommendations ?? []).flatMap((item) => item?.productId ?? []).map(String);
    if (ids.length === 0) return { products: [], lastProductId: undefined };
    const found = await ProductService.instance().fetchProductList(ids, caller);
    if (!found) return undefined;
    const products = found.filter(isForSale);
    const { lastProductId } = reply;
    // Nothing of this page can be bought, but something of the next one may.
    const goesOn = lastProductId !== undefined && lastProductId !== startFrom;
    if (products.length === 0 && goesOn) return this.loadPage(lastProductId, event);
    return { products, lastProductId };
  }

  private changeFilter({ filterValue }: RecommendedEventFilterChange): RecommendedState {
    const isChosen = filterValue !== undefined && !filterValue.selected;
    for (const filter of [...this.categoryFilters, ...this.styleFilters]) filter.selected = false;
    if (filterValue) filterValue.selected = isChosen;
    this.beginAnew();
    return new RecommendedState();
  }

  private beginAnew(): void {
    this.products = this.startFrom = this.requested = this.failedEvent = undefined;
    this.moreToLoad = true;
  }
}

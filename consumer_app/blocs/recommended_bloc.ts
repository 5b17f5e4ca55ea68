import type { Product } from '../model/product/product';
import { RecommendedProductsResponse } from '../model/product/recommended_products_response';
import type { FilterValue } from '../model/search/filter';
import { callBackEnd } from '../services/http/back_end_call';
import { ProductService } from '../services/product_service';
import { recommendedTexts as texts } from '../strings/uk/recommended_texts';
import { path } from '../shared/url';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  RecommendedEventFetch,
  RecommendedEventFilterChange,
  RecommendedEventRefreshCache,
} from './events/bloc_recommended_event';
import type { RecommendedEvent } from './events/bloc_recommended_event';
import { PagedList } from './pieces/paged_list';
import type { Page } from './pieces/paged_list';
import { categoryFilters, styleFilters } from './recommended/recommendation_filters';
import { RecommendedState } from './states/bloc_recommended_state';

const pageSize = 10;

/** The cursor of the first page. The cursor of a later page is the id of the last product on the page before it. */
const firstCursor = Symbol('first');

/** A product that the shop uses for its own tests. The app hides it. */
const dummyProduct = 'dummy-product';

const isSelected = ({ selected }: FilterValue) => selected;

const isForSale = ({ stockLevel = 0, urlString }: Product) =>
  stockLevel >= 1 && urlString !== dummyProduct;

/** Loads the wines recommended to the customer, page by page. Each view that shows them has its own bloc. */
export class RecommendedBloc extends BlocEventStateBase<RecommendedEvent, RecommendedState> {
  readonly cacheResults: boolean;
  readonly categoryFilters = categoryFilters();
  readonly styleFilters = styleFilters();
  readonly list = new PagedList<Product, number | typeof firstCursor>(firstCursor);
  /** The category that the latest request used as a filter. Either this or `selectedStyle` can be set, not both. */
  selectedCategory: FilterValue | undefined;
  selectedStyle: FilterValue | undefined;

  constructor({ cacheResults = false } = {}) {
    super();
    this.cacheResults = cacheResults;
  }

  get products(): readonly Product[] | undefined {
    return this.list.items;
  }

  /** The rows of the filter page: each heading, followed by its filters. */
  get filterList(): readonly (string | FilterValue)[] {
    return [texts.category, ...this.categoryFilters, texts.wineStyle, ...this.styleFilters];
  }

  protected async *eventHandler(event: RecommendedEvent) {
    const { list } = this;
    if (event instanceof RecommendedEventFilterChange) {
      this.toggleFilter(event.filterValue);
      list.startOver({ keepsItems: false });
      yield this.latestState();
      return;
    }
    if (event instanceof RecommendedEventRefreshCache) list.startOver();
    else if (!(event instanceof RecommendedEventFetch)) event satisfies never;
    else if (event.reset) {
      if (this.cacheResults && list.items) return;
      list.startOver();
    }
    yield* list.load(
      (cursor) => this.loadPage(cursor, event),
      () => this.latestState(),
    );
  }

  private latestState(): RecommendedState {
    const { isLoading: isFetching, hasFailed: hasNetworkFailure } = this.list;
    return new RecommendedState({ isFetching, hasNetworkFailure });
  }

  private async loadPage(
    cursor: number | typeof firstCursor,
    event: RecommendedEvent,
  ): Promise<Page<Product, number | typeof firstCursor> | undefined> {
    const caller = { event, bloc: this };
    const category = (this.selectedCategory = this.categoryFilters.find(isSelected))?.value;
    const style = (this.selectedStyle = this.styleFilters.find(isSelected))?.value;
    const response = await callBackEnd(caller, 'get', path`products/recommendations`, {
      query: {
        ...(category !== undefined && { category }),
        ...(style !== undefined && { style }),
        preferenceLevel: style === undefined ? 'LIKE' : 'DISLIKE',
        limit: pageSize,
        filterPreviousPurchases: true,
        ...(cursor !== firstCursor && { startFrom: cursor }),
      },
      read: (data) => RecommendedProductsResponse.fromJson(data),
    });
    if (!response) return undefined;
    const ids = (response.recommendations ?? [])
      .flatMap((item) => item?.productId ?? [])
      .map(String);
    if (ids.length === 0) return { items: [] };
    const products = await ProductService.instance().fetchProductList(ids, caller);
    return products && { items: products.filter(isForSale), next: response.lastProductId };
  }

  /** Selects only this filter, or none if it was already selected. */
  private toggleFilter(filterValue: FilterValue | undefined): void {
    const willBeSelected = filterValue !== undefined && !filterValue.selected;
    for (const filter of [...this.categoryFilters, ...this.styleFilters]) filter.selected = false;
    if (filterValue) filterValue.selected = willBeSelected;
  }
}

import type { Caller } from '../blocs/bloc_event_state_base';
import { Case, CaseContent } from '../model/product/case';
import { LikeThis, verdictOfScore } from '../model/product/like_this';
import type { PriceRating } from '../model/product/price_rating';
import type { Product } from '../model/product/product';
import {
  ProductDetailResponse,
  ProductListResponse,
} from '../model/product/product_detail_response';
import type { WineStyleBreakdown } from '../model/product/wine_style_breakdown';
import type { ProductList } from '../model/rating/rating';
import type { WineStyle } from '../model/wine_profile/wine_style';
import { alertRed, argb, successGreen } from '../shared/app_colors';
import { list, object, optional, record } from '../shared/json_model';
import { StateStream } from '../shared/state_stream';
import { path } from '../shared/url';
import { definedItems } from '../shared/defined_items';
import { callBackEnd } from './http/back_end_call';
import { changeAtBackEnd } from './http/changes';
import type { ChangeOptions, ChangeOutcome } from './http/changes';
import type { ReportOptions } from './http/result';
import { strings } from './string_service';
import { WineStyleService } from './wine_style_service';

const maxIdsPerRequest = 10;

const verdictIcons = {
  [LikeThis.Like]: 'tick',
  [LikeThis.Dislike]: 'cross',
  [LikeThis.Maybe]: 'maybe',
} as const;

const verdictColors: Record<LikeThis, string> = {
  [LikeThis.Like]: successGreen,
  [LikeThis.Dislike]: alertRed,
  [LikeThis.Maybe]: argb(0xffffc107),
};

/** Loads products, and adds them to the customer's wishlist or favourites. */
export class ProductService {
  private static readonly shared = new ProductService();
  /** Emits the name of a list, such as "wishlist", after a product was added to it or removed from it. */
  readonly changedLists = { state: new StateStream<ProductList>() };

  static instance(): ProductService {
    return this.shared;
  }

  static getLikeThisIconFromScore(score?: number, likeThis?: LikeThis): 'tick' | 'cross' | 'maybe' {
    return verdictIcons[verdictOfScore(score, likeThis)];
  }

  static getLikeThisColor(score?: number, likeThis?: LikeThis): string {
    return verdictColors[verdictOfScore(score, likeThis)];
  }

  /**
   * Shows an error if the back end doesn't know the product. With `mayBeUnknown`, returns an empty response instead.
   */
  fetchProduct(
    productUrl: string,
    caller: Caller,
    { mayBeUnknown = false, ...options }: ReportOptions & { mayBeUnknown?: boolean } = {},
  ): Promise<ProductDetailResponse | undefined> {
    return callBackEnd(caller, 'get', path`wines/${productUrl}`, {
      ...options,
      codes: mayBeUnknown ? { 404: () => new ProductDetailResponse() } : {},
      read: (data) => ProductDetailResponse.fromJson(data),
    });
  }

  /** Returns a case with the products that it contains. */
  fetchCase(caseUrl: string, caller: Caller): Promise<Case | undefined> {
    return callBackEnd(caller, 'get', path`v1/cases/${caseUrl}.json`, {
      read(data) {
        const { caseContents, product } = object(data);
        const productCase = Case.fromJson(product);
        productCase.caseContents = optional(list(record(() => CaseContent)), caseContents);
        return productCase;
      },
    });
  }

  /** Returns the products with the first ten of these ids. Leaves out products that the back end doesn't know. */
  fetchProductList(ids: readonly string[], caller: Caller): Promise<Product[] | undefined> {
    return callBackEnd(caller, 'get', path`v1/products`, {
      query: { productIds: ids.slice(0, maxIdsPerRequest) },
      read: (data) => definedItems(ProductListResponse.fromJson(data).products),
    });
  }

  /** Adds the product to the list, or removes it if `isOn` is false. */
  async putOnList(
    list: ProductList,
    productUrl: string,
    isOn: boolean,
    caller: Caller,
    options?: ChangeOptions,
  ): Promise<ChangeOutcome> {
    const isWishlist = list === 'wishlist';
    const outcome = await changeAtBackEnd(caller, 'post', path`wines/${productUrl}/${list}`, {
      ...options,
      query: { [isWishlist ? 'addToWishlist' : 'addToFavourites']: isOn },
      requiresResponseCode: false,
      refusals: isWishlist ? {} : { 400: undefined, 405: strings.product.favouritesLimit },
    });
    if (outcome === 'done') this.changedLists.state.publish(list);
    return outcome;
  }

  buyItAgain({ positiveRatingPercentage, numberOfRatings }: PriceRating) {
    return [positiveRatingPercentage, numberOfRatings] as const;
  }

  wineStyleListFromString(styles: string | undefined): WineStyleBreakdown[] | undefined {
    return styles
      ?.split(', ')
      .map((name) => ({ style: WineStyleService.instance().styleFromParam(name), count: 1 }));
  }

  /** Returns each wine style once, with the number of entries that have this style. */
  groupWineStyles(entries: readonly WineStyleBreakdown[]): WineStyleBreakdown[] {
    const counts = new Map<WineStyle, number>();
    for (const { style } of entries) counts.set(style, (counts.get(style) ?? 0) + 1);
    return Array.from(counts, ([style, count]) => ({ style, count }));
  }
}

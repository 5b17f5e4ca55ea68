import type { BlocEvent, EventReceiver } from '../blocs/bloc_event_state_base';
import { LikeThis, verdictOfScore } from '../model/product/like_this';
import type { PriceRating } from '../model/product/price_rating';
import type { Product } from '../model/product/product';
import {
  ProductDetailResponse,
  ProductListResponse,
} from '../model/product/product_detail_response';
import type { WineStyleBreakdown } from '../model/product/wine_style_breakdown';
import type { Rating } from '../model/rating/rating';
import { Response } from '../model/response';
import type { WineStyle } from '../model/wine_profile/wine_style';
import { alertRed, argb, successGreen } from '../shared/app_colors';
import type { HttpReply } from '../shared/http_client';
import { pathSegment } from '../shared/web_address';
import { AuthService } from './auth_service';
import { readReply } from './http/read_reply';
import { HttpService } from './http_service';
import type { GetOptions } from './http_service';
import { strings } from './string_service';
import { WineStyleService } from './wine_style_service';

const mostIdsPerRequest = 10;
const listIsFull = 405;

const verdictIcons: Record<LikeThis, string> = {
  [LikeThis.Like]: 'images/tick.svg',
  [LikeThis.Dislike]: 'images/cross.svg',
  [LikeThis.Maybe]: 'images/maybe.svg',
};

const verdictColors: Record<LikeThis, string> = {
  [LikeThis.Like]: successGreen,
  [LikeThis.Dislike]: alertRed,
  [LikeThis.Maybe]: argb(0xffffc107),
};

function responseCodeOf({ body, status }: HttpReply): number {
  try {
    return Response.fromJson(JSON.parse(body)).metaData?.responseCode ?? status;
  } catch {
    return status;
  }
}

/** Reads products, and puts them on the customer's lists. */
export class ProductService {
  private static readonly shared = new ProductService();

  static instance(): ProductService {
    return this.shared;
  }

  static getLikeThisIconFromScore(score?: number, likeThis?: LikeThis): string {
    return verdictIcons[verdictOfScore(score, likeThis)];
  }

  static getLikeThisColor(score?: number, likeThis?: LikeThis): string {
    return verdictColors[verdictOfScore(score, likeThis)];
  }

  async fetchProduct(
    productUrl: string,
    event?: BlocEvent,
    bloc?: EventReceiver,
    options: Pick<GetOptions, 'allowedStatusCodes'> = {},
  ): Promise<ProductDetailResponse | undefined> {
    const address = AuthService.instance().buildAuthenticatedUrl(
      `wines/${pathSegment(productUrl)}`,
    );
    const reply = await HttpService.instance().get(address, event, bloc, options);
    return (
      reply &&
      readReply(reply, (json) => ProductDetailResponse.fromJson(json.responseData), event, bloc)
    );
  }

  /** The first ten of these products, as far as the back end knows them. */
  async fetchProductList(
    ids: readonly string[],
    event?: BlocEvent,
    bloc?: EventReceiver,
  ): Promise<Product[] | undefined> {
    const address = AuthService.instance().buildAuthenticatedUrl('v1/products', {
      productIds: ids.slice(0, mostIdsPerRequest),
    });
    const reply = await HttpService.instance().get(address, event, bloc);
    const list =
      reply &&
      readReply(reply, (json) => ProductListResponse.fromJson(json.responseData), event, bloc);
    return list && (list.products ?? []).filter((product) => product !== undefined);
  }

  /** The mark after the request. Nothing when the request failed. */
  async toggleFavourites(
    product: Product,
    rating: Rating | undefined,
    event?: BlocEvent,
    bloc?: EventReceiver,
  ): Promise<boolean | undefined> {
    const isFavourite = rating?.favourite ?? false;
    const address = this.listAddress(product, 'favourite', {
      addToFavourites: String(!isFavourite),
    });
    const reply = await HttpService.instance().post(address, event, bloc, {
      allowedStatusCodes: [listIsFull],
    });
    if (!reply) return undefined;
    if (responseCodeOf(reply) !== listIsFull) return !isFavourite;
    HttpService.instance().handleNetworkError(
      strings.product.favouritesLimit,
      reply,
      event,
      bloc,
      address,
      { serverMessage: true, overrideServerMessage: true },
    );
    return isFavourite;
  }

  /** The mark after the request. Nothing when the request failed. */
  async toggleWishlist(
    product: Product,
    rating: Rating | undefined,
    event?: BlocEvent,
    bloc?: EventReceiver,
  ): Promise<boolean | undefined> {
    const isOnWishlist = rating?.wishlist ?? false;
    const address = this.listAddress(product, 'wishlist', { addToWishlist: String(!isOnWishlist) });
    const reply = await HttpService.instance().post(address, event, bloc);
    return reply && !isOnWishlist;
  }

  buyItAgain({ positiveRatingPercentage, numberOfRatings }: PriceRating) {
    return [positiveRatingPercentage, numberOfRatings] as const;
  }

  wineStyleListFromString(styles: string | undefined): WineStyleBreakdown[] | undefined {
    return styles
      ?.split(', ')
      .map((name) => ({ style: WineStyleService.instance().styleFromParam(name), count: 1 }));
  }

  /** One entry for each style, counting how often it is named. */
  groupWineStyles(entries: readonly WineStyleBreakdown[]): WineStyleBreakdown[] {
    const counts = new Map<WineStyle, number>();
    for (const { style } of entries) counts.set(style, (counts.get(style) ?? 0) + 1);
    return Array.from(counts, ([style, count]) => ({ style, count }));
  }

  private listAddress(product: Product, list: string, query: Record<string, string>): string {
    const path = `wines/${pathSegment(product.urlString ?? '')}/${list}`;
    return AuthService.instance().buildAuthenticatedUrl(path, query);
  }
}

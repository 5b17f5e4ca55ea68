import { AssetType } from '../model/product/asset_type';
import type { Product } from '../model/product/product';
import type { ProductDetailResponse } from '../model/product/product_detail_response';
import type { ProductList } from '../model/rating/rating';
import { AssortmentService } from '../services/assortment_service';
import { FormatService } from '../services/format_service';
import { HeapService } from '../services/heap_service';
import { ProductService } from '../services/product_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  ProductDetailEventAddToFavourites,
  ProductDetailEventFetch,
  ProductDetailEventFetchAllergyAdvice,
  ProductDetailEventFetchAllergyAdviceDetail,
  ProductDetailEventToggleWishlist,
} from './events/bloc_product_detail_event';
import type { ProductDetailEvent } from './events/bloc_product_detail_event';
import { ListedProducts, listEntryKey } from './listed_products';
import { Loadable } from './pieces/loadable';
import type { OptimisticValue } from './pieces/optimistic_value';
import { ProductDetailState } from './states/bloc_product_detail_state';

/** The stock level that the app sets for the alternatives to a product, so that they always count as in stock. */
const plentyInStock = 1000;

const allergens = [
  AssetType.allergyMilkWarning,
  AssetType.allergyNutWarning,
  AssetType.allergyEggWarning,
];

/** Loads the data of one product. Views read the data from the fields of the bloc, not from its states. */
export class ProductDetailBloc extends BlocEventStateBase<ProductDetailEvent, ProductDetailState> {
  protected override readonly outlivesPage = (event: ProductDetailEvent) =>
    event instanceof ProductDetailEventToggleWishlist ||
    event instanceof ProductDetailEventAddToFavourites;
  readonly productDetailResponse = new Loadable<ProductDetailResponse>();
  allergyAdvice: string | undefined;
  /** True once the request for allergy advice has ended, even if there is no advice or the request has failed. */
  hasFetchedAllergyAdvice = false;
  readonly allergens = new Loadable<readonly AssetType[]>();
  private readonly listedProducts = ListedProducts.instance();

  /** Whether the product is on the wishlist. */
  get wishlist(): OptimisticValue {
    return this.listedProducts.toggleFor(this.listEntryKey('wishlist'));
  }

  get favourites(): OptimisticValue {
    return this.listedProducts.toggleFor(this.listEntryKey('favourite'));
  }

  protected async *eventHandler(event: ProductDetailEvent) {
    const caller = { event, bloc: this };
    if (event instanceof ProductDetailEventFetch) yield* this.fetch(event);
    else if (event instanceof ProductDetailEventToggleWishlist) {
      yield* this.listedProducts.change(
        this.listEntryKey('wishlist'),
        event.isOn,
        caller,
        (outcome) => {
          const addedToWishlist = outcome && outcome === 'done' && this.wishlist.shown;
          return new ProductDetailState({ addedToWishlist });
        },
      );
    } else if (event instanceof ProductDetailEventAddToFavourites) {
      const key = this.listEntryKey('favourite');
      yield* this.listedProducts.change(key, event.isOn, caller, () => new ProductDetailState());
    } else if (event instanceof ProductDetailEventFetchAllergyAdvice) {
      yield* this.fetchAdvice(event);
    } else if (event instanceof ProductDetailEventFetchAllergyAdviceDetail) {
      yield* this.fetchAllergens(event);
    } else event satisfies never;
  }

  protected override failureState(): ProductDetailState {
    return new ProductDetailState();
  }

  private fetch(event: ProductDetailEventFetch) {
    const caller = { event, bloc: this };
    return this.productDetailResponse.load(
      async () => {
        const response = await this.listedProducts.read(
          () => ProductService.instance().fetchProduct(event.productUrl, caller),
          (detail) => [detail],
        );
        return response?.product && response;
      },
      () => new ProductDetailState(),
      (detail) => this.handleLoadedProduct(detail),
    );
  }

  private handleLoadedProduct(detail: ProductDetailResponse): void {
    const {
      alternateProduct,
      alternateProductTwo,
      name,
      urlString = '',
      wineStyle,
    } = detail.product!;
    HeapService.instance().track('load_product', {
      properties: () => ({ product: name, product_url: urlString, product_style: wineStyle }),
    });
    for (const alternative of [alternateProduct, alternateProductTwo]) {
      if (alternative?.product) alternative.product.stockLevel = plentyInStock;
    }
  }

  private listEntryKey(list: ProductList): string {
    return listEntryKey(list, this.productDetailResponse.value?.product?.urlString ?? '');
  }

  private async *fetchAdvice(event: ProductDetailEventFetchAllergyAdvice) {
    const product = this.productDetailResponse.value?.product;
    if (!product) return;
    const advice = await this.fetchText(AssetType.allergyAdvice, product, event);
    if (FormatService.instance().hasContent(advice)) this.allergyAdvice = advice;
    this.hasFetchedAllergyAdvice = true;
    yield new ProductDetailState();
  }

  private async *fetchAllergens(event: ProductDetailEventFetchAllergyAdviceDetail) {
    const product = this.productDetailResponse.value?.product;
    if (!product || this.allergens.value) return;
    yield* this.allergens.load(
      async () => {
        const found: AssetType[] = [];
        for (const asset of allergens) {
          const text = await this.fetchText(asset, product, event);
          if (text === undefined) return undefined;
          // If the back end's text about an allergen is empty, the product contains that allergen.
          if (text === '') found.push(asset);
        }
        return found;
      },
      () => new ProductDetailState(),
    );
  }

  private fetchText(asset: AssetType, { urlString = '' }: Product, event: ProductDetailEvent) {
    return AssortmentService.instance().fetchProductString(asset, urlString, { event, bloc: this });
  }
}

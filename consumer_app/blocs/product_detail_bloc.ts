import { AssetType } from '../model/product/asset_type';
import type { Product } from '../model/product/product';
import type { ProductDetailResponse } from '../model/product/product_detail_response';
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
import { ProductDetailState } from './states/bloc_product_detail_state';

/** Alternatives are offered whatever stock the back end reports for them. */
const plentyInStock = 1000;

const allergens = [
  AssetType.allergyMilkWarning,
  AssetType.allergyNutWarning,
  AssetType.allergyEggWarning,
];

/** One product page's data. Views read the fields; the states only tell them what is going on. */
export class ProductDetailBloc extends BlocEventStateBase<ProductDetailEvent, ProductDetailState> {
  readonly productService = ProductService.instance();
  readonly assortmentService = AssortmentService.instance();
  allergyAdvice: string | undefined;
  productDetailResponse: ProductDetailResponse | undefined;
  showMilkWarning: boolean | undefined;
  showNutWarning: boolean | undefined;
  showEggWarning: boolean | undefined;
  allergyDetailsLoaded = false;
  private loadsBegun = 0;
  private latestLoadShown = 0;

  protected async *eventHandler(event: ProductDetailEvent) {
    if (event instanceof ProductDetailEventFetch) yield* this.fetch(event);
    else if (event instanceof ProductDetailEventToggleWishlist) yield* this.toggleWishlist(event);
    else if (event instanceof ProductDetailEventAddToFavourites) yield* this.toggleFavourite(event);
    else if (event instanceof ProductDetailEventFetchAllergyAdvice) yield* this.fetchAdvice(event);
    else if (event instanceof ProductDetailEventFetchAllergyAdviceDetail) {
      yield* this.fetchAllergens(event);
    } else event satisfies never;
  }

  protected override failureState(): ProductDetailState {
    return new ProductDetailState({ hasNetworkFailure: !this.productDetailResponse?.product });
  }

  private async *fetch(event: ProductDetailEventFetch) {
    const load = ++this.loadsBegun;
    const loading = this.productService.fetchProduct(event.productUrl, { event, bloc: this });
    yield new ProductDetailState({ isFetching: true });
    const detail = await loading;
    // A reply that was overtaken by a later one would bring back old marks.
    if (load < this.latestLoadShown) return;
    this.latestLoadShown = load;
    this.productDetailResponse = detail;
    const product = detail?.product;
    if (!product) {
      yield new ProductDetailState({ hasNetworkFailure: true });
      return;
    }
    HeapService.instance().track('load_product', {
      properties: () => {
        const shown = this.productDetailResponse?.product;
        return {
          product: shown?.name,
          product_url: shown?.urlString,
          product_style: shown?.wineStyle,
        };
      },
    });
    for (const alternative of [product.alternateProduct, product.alternateProductTwo]) {
      if (alternative?.product) alternative.product.stockLevel = plentyInStock;
    }
    yield new ProductDetailState();
  }

  private async *toggleWishlist(event: ProductDetailEventToggleWishlist) {
    yield new ProductDetailState({ isUpdating: true });
    const isDone = await this.toggle('isWishlist', event);
    const addedToWishlist = isDone && (this.productDetailResponse?.isWishlist ?? false);
    yield new ProductDetailState({ addedToWishlist });
  }

  private async *toggleFavourite(event: ProductDetailEventAddToFavourites) {
    yield new ProductDetailState({ isUpdating: true });
    await this.toggle('isFavourite', event);
    yield new ProductDetailState();
  }

  /** False when nothing was changed: after a failed request the old mark is still the true one. */
  private async toggle(mark: 'isWishlist' | 'isFavourite', event: ProductDetailEvent) {
    const detail = this.productDetailResponse;
    if (!detail?.product) return false;
    const { customerRating, product } = detail;
    const caller = { event, bloc: this };
    const value =
      mark === 'isWishlist'
        ? await this.productService.toggleWishlist(product, customerRating, caller)
        : await this.productService.toggleFavourites(product, customerRating, caller);
    if (value === undefined) return false;
    detail[mark] = value;
    return true;
  }

  private async *fetchAdvice(event: ProductDetailEventFetchAllergyAdvice) {
    const product = this.productDetailResponse?.product;
    if (!product) return;
    const advice = await this.fetchText(AssetType.allergyAdvice, product, event);
    if (FormatService.instance().hasContent(advice)) this.allergyAdvice = advice;
    if (this.allergyAdvice !== undefined) yield new ProductDetailState();
  }

  private async *fetchAllergens(event: ProductDetailEventFetchAllergyAdviceDetail) {
    const product = this.productDetailResponse?.product;
    if (!product || this.allergyDetailsLoaded) return;
    yield new ProductDetailState();
    const texts: string[] = [];
    for (const asset of allergens) {
      const text = await this.fetchText(asset, product, event);
      if (text === undefined) break;
      texts.push(text);
    }
    if (texts.length === allergens.length) {
      // An empty text says that the product contains the allergen.
      const warnings = texts.map((text) => text === '');
      [this.showMilkWarning, this.showNutWarning, this.showEggWarning] = warnings;
      this.allergyDetailsLoaded = true;
    }
    yield new ProductDetailState();
  }

  private fetchText(asset: AssetType, { urlString = '' }: Product, event: ProductDetailEvent) {
    return this.assortmentService.fetchProductString(asset, urlString, { event, bloc: this });
  }
}

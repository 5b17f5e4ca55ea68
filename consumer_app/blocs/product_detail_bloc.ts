import { AssetType } from '../model/product/asset_type';
import type { Product } from '../model/product/product';
import type { ProductDetailResponse } from '../model/product/product_detail_response';
import type { ProductList } from '../model/rating/rating';
import { AssortmentService } from '../services/assortment_service';
import { FormatService } from '../services/format_service';
import { HeapService } from '../services/heap_service';
import { quietly } from '../services/http/back_end_call';
import { ProductService } from '../services/product_service';
import { Answers } from './pieces/answers';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  ProductDetailEventAddToFavourites,
  ProductDetailEventFetch,
  ProductDetailEventFetchAllergyAdvice,
  ProductDetailEventFetchAllergyAdviceDetail,
  ProductDetailEventToggleWishlist,
} from './events/bloc_product_detail_event';
import type { ProductDetailEvent } from './events/bloc_product_detail_event';
import { SavedChoice } from './pieces/saved_choice';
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
  /** Stays until a newer one is there. */
  productDetailResponse: ProductDetailResponse | undefined;
  /** Whether the product stands on these lists. */
  readonly wishlist = this.placeOn('wishlist');
  readonly favourites = this.placeOn('favourite');
  allergyAdvice: string | undefined;
  /** Also when there is none, or when it could not be read. */
  hasAskedForAllergyAdvice = false;
  showMilkWarning: boolean | undefined;
  showNutWarning: boolean | undefined;
  showEggWarning: boolean | undefined;
  allergyDetailsLoaded = false;
  haveAllergyDetailsFailed = false;
  private readonly loads = new Answers();

  protected async *eventHandler(event: ProductDetailEvent) {
    const caller = { event, bloc: this };
    if (event instanceof ProductDetailEventFetch) yield* this.fetch(event);
    else if (event instanceof ProductDetailEventToggleWishlist) {
      yield* this.wishlist.choose(event.isOn, caller, (outcome) => {
        const addedToWishlist = outcome && outcome === 'done' && this.wishlist.shown;
        return new ProductDetailState({ addedToWishlist });
      });
    } else if (event instanceof ProductDetailEventAddToFavourites) {
      yield* this.favourites.choose(event.isOn, caller, () => new ProductDetailState());
    } else if (event instanceof ProductDetailEventFetchAllergyAdvice) {
      yield* this.fetchAdvice(event);
    } else if (event instanceof ProductDetailEventFetchAllergyAdviceDetail) {
      yield* this.fetchAllergens(event);
    } else event satisfies never;
  }

  protected override failureState(): ProductDetailState {
    return new ProductDetailState({ hasNetworkFailure: !this.productDetailResponse });
  }

  private async *fetch(event: ProductDetailEventFetch) {
    const load = this.loads.begin();
    const caller = { event, bloc: this };
    const loading = ProductService.instance().fetchProduct(event.productUrl, caller);
    yield new ProductDetailState({ isFetching: true });
    const detail = await loading;
    const product = detail?.product;
    if (!product) {
      if (load.isLatest()) yield this.failureState();
      return;
    }
    if (!load.keep()) return;
    this.productDetailResponse = detail;
    this.wishlist.hold(detail.isOn('wishlist'));
    this.favourites.hold(detail.isOn('favourite'));
    HeapService.instance().track('load_product', {
      properties: () => ({
        product: product.name,
        product_url: product.urlString,
        product_style: product.wineStyle,
      }),
    });
    for (const alternative of [product.alternateProduct, product.alternateProductTwo]) {
      if (alternative?.product) alternative.product.stockLevel = plentyInStock;
    }
    yield new ProductDetailState();
  }

  private placeOn(list: ProductList): SavedChoice {
    const productUrl = () => this.productDetailResponse?.product?.urlString ?? '';
    return new SavedChoice(false, {
      save: (isOn, caller, check) =>
        ProductService.instance().putOnList(list, productUrl(), isOn, caller, check),
      read: async (caller) =>
        (await ProductService.instance().fetchProduct(productUrl(), caller, quietly))?.isOn(list),
    });
  }

  private async *fetchAdvice(event: ProductDetailEventFetchAllergyAdvice) {
    const product = this.productDetailResponse?.product;
    if (!product) return;
    const advice = await this.fetchText(AssetType.allergyAdvice, product, event);
    if (FormatService.instance().hasContent(advice)) this.allergyAdvice = advice;
    this.hasAskedForAllergyAdvice = true;
    yield new ProductDetailState();
  }

  private async *fetchAllergens(event: ProductDetailEventFetchAllergyAdviceDetail) {
    const product = this.productDetailResponse?.product;
    if (!product || this.allergyDetailsLoaded) return;
    this.haveAllergyDetailsFailed = false;
    yield new ProductDetailState();
    const texts: string[] = [];
    for (const asset of allergens) {
      const text = await this.fetchText(asset, product, event);
      if (text === undefined) break;
      texts.push(text);
    }
    this.haveAllergyDetailsFailed = texts.length < allergens.length;
    if (!this.haveAllergyDetailsFailed) {
      // An empty text says that the product contains the allergen.
      const warnings = texts.map((text) => text === '');
      [this.showMilkWarning, this.showNutWarning, this.showEggWarning] = warnings;
      this.allergyDetailsLoaded = true;
    }
    yield new ProductDetailState();
  }

  private fetchText(asset: AssetType, { urlString = '' }: Product, event: ProductDetailEvent) {
    return AssortmentService.instance().fetchProductString(asset, urlString, { event, bloc: this });
  }
}

import type { ProductDetailResponse } from '../model/product/product_detail_response';
import type { ProductList } from '../model/rating/rating';
import { silent } from '../services/http/back_end_call';
import { ProductService } from '../services/product_service';
import { singletonProvider } from '../shared/provider_container';
import { singleton } from '../shared/singletons';
import { SharedToggles } from './pieces/shared_toggles';

/** Returns the key of the toggle that says whether the product is on the list. */
export const listEntryKey = (list: ProductList, productUrl: string): string =>
  JSON.stringify([list, productUrl]);

/**
 * The toggles that show which products are on the customer's wishlist and favourites. Shared by all product pages: a
 * page can be closed and reopened while a change is in flight.
 */
export class ListedProducts extends SharedToggles<ProductDetailResponse> {
  static readonly instance = singleton('customer', () => new ListedProducts());

  constructor() {
    super({
      save(key, isOn, caller, changeOptions) {
        const [list, productUrl] = JSON.parse(key);
        return ProductService.instance().putOnList(list, productUrl, isOn, caller, changeOptions);
      },
      togglesIn: (detail) =>
        (['wishlist', 'favourite'] as const).map((list) => [
          listEntryKey(list, detail.product?.urlString ?? ''),
          detail.isOn(list),
        ]),
      async lookUp(key, caller) {
        const [list, productUrl] = JSON.parse(key);
        return (await ProductService.instance().fetchProduct(productUrl, caller, silent))?.isOn(
          list,
        );
      },
    });
  }
}

export const listedProductsProvider = singletonProvider(ListedProducts.instance);

import { BlocState } from '../bloc_event_state_base';

interface ProductDetailValues {
  readonly addedToWishlist?: boolean;
  readonly isFetching?: boolean;
  readonly isUpdating?: boolean;
  readonly hasNetworkFailure?: boolean;
}

export class ProductDetailState extends BlocState {
  /** Only on the state that ends a change of the wishlist. */
  readonly addedToWishlist?: boolean;
  readonly isFetching: boolean;
  /** The product is being put on a list or taken off it. */
  readonly isUpdating: boolean;
  readonly hasNetworkFailure: boolean;

  constructor(values: ProductDetailValues = {}) {
    super();
    this.addedToWishlist = values.addedToWishlist;
    this.isFetching = values.isFetching ?? false;
    this.isUpdating = values.isUpdating ?? false;
    this.hasNetworkFailure = values.hasNetworkFailure ?? false;
  }
}

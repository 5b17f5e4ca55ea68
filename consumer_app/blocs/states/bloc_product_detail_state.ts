import { absent, blocState } from '../bloc_state';

export class ProductDetailState extends blocState({
  /** Only on the state that ends a change of the wishlist. */
  addedToWishlist: absent<boolean>(),
}) {}

import { absent, blocState } from '../bloc_state';

export class ProductDetailState extends blocState({
  /** Whether the product was added to the wishlist, or removed. Set only when that change has been saved. */
  addedToWishlist: absent<boolean>(),
}) {}

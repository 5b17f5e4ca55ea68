import { absent, blocState } from '../bloc_state';

export class ProductDetailState extends blocState({
  /**
   * True if the product was just added to the wishlist. False if it was removed, or if the change failed. Missing while
   * the change is being saved.
   */
  addedToWishlist: absent<boolean>(),
}) {}

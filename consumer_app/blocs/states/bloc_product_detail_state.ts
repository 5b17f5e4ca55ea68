import { absent, blocState } from '../bloc_state';

export class ProductDetailState extends blocState({
  /**
   * True if the product was just added to the wishlist, and false if it was removed. Missing until the back end has
   * saved the change.
   */
  addedToWishlist: absent<boolean>(),
}) {}

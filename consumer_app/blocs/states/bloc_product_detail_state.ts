import { absent, blocState } from '../bloc_state';

export class ProductDetailState extends blocState({
  /**
   * The result of a change of the wishlist. True if the product was added, and false if it was removed or the change
   * failed. Missing while the change is being saved.
   */
  addedToWishlist: absent<boolean>(),
}) {}

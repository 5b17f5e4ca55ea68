import type { CartItem } from '../../model/checkout/cart_item';
import { absent, blocState } from '../bloc_state';

export class BasketState extends blocState({
  /**
   * The product that was just removed from the basket. The view that offers undo clears this field, so that undo is
   * offered only once.
   */
  undoCartItem: absent<CartItem>(),
  /**
   * Set if the back end has refused to add this product to the basket, or to increase its quantity, and no error dialog
   * has said so. The view that shows the error clears this field, so that the error is shown only once.
   */
  refusedItem: absent<CartItem>(),
  isStashingItems: false,
  stashComplete: false,
  fetchingSummary: false,
  summaryNetworkFailure: false,
}) {}

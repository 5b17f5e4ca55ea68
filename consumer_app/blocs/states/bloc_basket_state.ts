import type { CartItem } from '../../model/checkout/cart_item';
import { absent, blocState } from '../bloc_state';

export class BasketState extends blocState({
  /**
   * The product that was just removed from the basket. The view that offers undo then clears this field, so that undo
   * is offered once.
   */
  undoCartItem: absent<CartItem>(),
  /**
   * The product that the back end has refused to add to the basket, or to add more of. The view that shows the error
   * then clears this field, so that the error is shown once.
   */
  refusedItem: absent<CartItem>(),
  isStashingItems: false,
  stashComplete: false,
  fetchingSummary: false,
  summaryNetworkFailure: false,
}) {}

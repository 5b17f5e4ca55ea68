import type { CartItem } from '../../model/checkout/cart_item';
import { absent, blocState } from '../bloc_state';

export class BasketState extends blocState({
  /** The line that was just removed. The view that offers undo clears this value, so that undo is offered once. */
  undoCartItem: absent<CartItem>(),
  /**
   * The line of which the customer wanted more, but the back end has refused. The view that shows this error clears the
   * value, so that the error is shown once.
   */
  refusedItem: absent<CartItem>(),
  isStashingItems: false,
  stashComplete: false,
  fetchingSummary: false,
  summaryNetworkFailure: false,
}) {}

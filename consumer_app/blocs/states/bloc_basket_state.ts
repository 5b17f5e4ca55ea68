import type { CartItem } from '../../model/checkout/cart_item';
import { absent, blocState } from '../bloc_state';

export class BasketState extends blocState({
  /** The line that was just taken out. Whoever offers it back clears this, to offer it once. */
  undoCartItem: absent<CartItem>(),
  /** The line of which the customer cannot have more. It is cleared in the same way. */
  refusedItem: absent<CartItem>(),
  isStashingItems: false,
  stashComplete: false,
  fetchingSummary: false,
  summaryNetworkFailure: false,
}) {}

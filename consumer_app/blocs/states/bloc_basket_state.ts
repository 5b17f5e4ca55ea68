import type { CartItem } from '../../model/checkout/cart_item';
import { absent, blocState } from '../bloc_state';
import { updateCartValues } from './bloc_update_cart_state';

export class BasketState extends blocState({
  ...updateCartValues,
  /** The line that was just taken out. Whoever offers it back clears this, to offer it once. */
  undoCartItem: absent<CartItem>(),
  /** The line of which the customer cannot have more. It is cleared in the same way. */
  refusedItem: absent<CartItem>(),
  stashComplete: false,
  fetchingSummary: false,
  summaryNetworkFailure: false,
}) {}

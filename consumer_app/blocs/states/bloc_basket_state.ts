import type { CartItem } from '../../model/checkout/cart_item';
import type { NetworkFlags } from './network_state';
import { UpdateCartState } from './bloc_update_cart_state';

interface BasketValues extends Omit<NetworkFlags, 'needsReload'> {
  readonly fetchingSummary?: boolean;
  readonly stashComplete?: boolean;
  readonly summaryNetworkFailure?: boolean;
  readonly undoCartItem?: CartItem;
  readonly refusedItem?: CartItem;
}

export class BasketState extends UpdateCartState {
  /** The line that was just taken out. Whoever offers it back clears this, to offer it once. */
  undoCartItem?: CartItem;
  /** The line of which the customer cannot have more. It is cleared in the same way. */
  refusedItem?: CartItem;
  readonly stashComplete: boolean;
  readonly fetchingSummary: boolean;
  readonly summaryNetworkFailure: boolean;

  constructor(values: BasketValues = {}) {
    super(values);
    this.undoCartItem = values.undoCartItem;
    this.refusedItem = values.refusedItem;
    this.stashComplete = values.stashComplete ?? false;
    this.fetchingSummary = values.fetchingSummary ?? false;
    this.summaryNetworkFailure = values.summaryNetworkFailure ?? false;
  }
}

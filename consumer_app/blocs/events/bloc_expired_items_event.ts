import type { ExpiredCartItem } from '../../model/checkout/expired_cart_item';
import { BlocEvent } from '../bloc_event_state_base';

/**
 * Adds a product that is back in stock to the basket again. If `isAlternate` is set, adds the replacement of a sold-out
 * product instead.
 */
export class ExpiredItemsEventAdd extends BlocEvent {
  protected readonly _kind = 'add';

  constructor(
    readonly item: ExpiredCartItem,
    readonly isAlternate: boolean,
  ) {
    super();
  }
}

import type { ExpiredCartItem } from '../../model/checkout/expired_cart_item';
import { BlocEvent } from '../bloc_event_state_base';

/** Adds a product to the basket again after it had sold out. If `isAlternate` is set, adds its replacement instead. */
export class ExpiredItemsEventAdd extends BlocEvent {
  protected readonly _kind = 'add';

  constructor(
    readonly item: ExpiredCartItem,
    readonly isAlternate: boolean,
  ) {
    super();
  }
}

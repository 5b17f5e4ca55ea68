import type { ExpiredCartItem } from '../../model/checkout/expired_cart_item';
import { BlocEvent } from '../bloc_event_state_base';

/** Adds the product of a sold-out line again, or its replacement if `isAlternate` is set. */
export class ExpiredItemsEventAdd extends BlocEvent {
  protected readonly _kind = 'add';

  constructor(
    readonly item: ExpiredCartItem,
    readonly isAlternate: boolean,
  ) {
    super();
  }
}

import type { ExpiredCartItem } from '../../model/checkout/expired_cart_item';
import { BlocEvent } from '../bloc_event_state_base';

/** Puts back what was taken out of the basket, or what the shop offers in its place. */
export class ExpiredItemsEventAdd extends BlocEvent {
  protected readonly _kind = 'add';

  constructor(
    readonly item: ExpiredCartItem,
    readonly isAlternate: boolean,
  ) {
    super();
  }
}

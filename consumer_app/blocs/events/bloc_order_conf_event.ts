import type { CartItem } from '../../model/checkout/cart_item';
import { BlocEvent } from '../bloc_event_state_base';
import type { CommsPrefGroup } from '../order_conf/comms_pref_group';

/** Finds out what to offer after an order. */
export class OrderConfEventFetchUpsell extends BlocEvent {
  protected readonly _kind = 'fetchUpsell';

  constructor(
    readonly orderId: number | undefined,
    readonly cartItems: readonly CartItem[],
  ) {
    super();
  }
}

export class OrderConfEventToggleCommPref extends BlocEvent {
  protected readonly _kind = 'toggleCommPref';

  constructor(
    readonly group: CommsPrefGroup,
    /** What the customer wants, also when it takes several attempts. */
    readonly active: boolean,
  ) {
    super();
  }
}

export type OrderConfEvent = OrderConfEventFetchUpsell | OrderConfEventToggleCommPref;

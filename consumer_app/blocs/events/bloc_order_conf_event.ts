import type { CartItem } from '../../model/checkout/cart_item';
import { BlocEvent } from '../bloc_event_state_base';
import type { CommsPrefGroup } from '../order_conf/comms_pref_group';

/** Loads what the app offers after an order, such as a subscription. */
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
    /**
     * True turns the messages of `group` on, false turns them off. A retry sends the same value, so it doesn't undo the
     * change.
     */
    readonly active: boolean,
  ) {
    super();
  }
}

export type OrderConfEvent = OrderConfEventFetchUpsell | OrderConfEventToggleCommPref;

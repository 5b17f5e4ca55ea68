import { absent, blocState } from '../bloc_state';
import type { OrderOffer } from '../order_conf/order_offer';

/**
 * What the app shows after an order: an `offer`, a choice of messages to subscribe to (`showCommsPrefResubscribe`), or
 * neither.
 */
export class OrderConfState extends blocState({
  isLoaded: false,
  hasNetworkFailure: false,
  offer: absent<OrderOffer>(),
  showCommsPrefResubscribe: false,
}) {}

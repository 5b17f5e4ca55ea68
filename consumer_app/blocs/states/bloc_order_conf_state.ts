import { absent, blocState } from '../bloc_state';
import type { OrderOffer } from '../order_conf/order_offer';

/**
 * After an order, the app shows `offer`, or asks which messages the customer wants (`showCommsPrefResubscribe`), or
 * neither.
 */
export class OrderConfState extends blocState({
  isLoaded: false,
  hasNetworkFailure: false,
  offer: absent<OrderOffer>(),
  showCommsPrefResubscribe: false,
}) {}

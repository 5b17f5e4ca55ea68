import { absent, blocState } from '../bloc_state';
import type { OrderOffer } from '../order_conf/order_offer';

/** What follows an order is an offer, or a question, or neither. */
export class OrderConfState extends blocState({
  isLoaded: false,
  hasNetworkFailure: false,
  offer: absent<OrderOffer>(),
  showCommsPrefResubscribe: false,
}) {}

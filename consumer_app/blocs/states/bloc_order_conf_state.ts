import { absent, blocState } from '../bloc_state';
import type { OrderOffer } from '../order_conf/order_offer';
import { networkValues } from './network_state';

/** What follows an order is an offer, or a question, or neither. */
export class OrderConfState extends blocState({
  ...networkValues,
  offer: absent<OrderOffer>(),
  showCommsPrefResubscribe: false,
}) {}

import type { AbstractProduct } from '../../model/product/abstract_product';
import { absent, blocState } from '../bloc_state';
import { networkValues } from './network_state';

export class CheckoutState extends blocState({
  ...networkValues,
  needsAddress: false,
  needsBirthday: false,
  /** True while an order is being placed. The customer can't leave the checkout until the result is known. */
  isPlacingOrder: false,
  /** The response to the order was lost. The app checks whether the order was placed. */
  isCheckingOrder: false,
  /**
   * The app could not find out whether the order was placed. With `hasNetworkFailure`, the customer can check again.
   * Without it, they have to ask the shop.
   */
  isOrderUnclear: false,
  /** The back end refused to add the product that the checkout had offered. */
  isUpsellRefused: false,
  /** The offered product that has just been added to the basket. */
  addedUpsell: absent<AbstractProduct>(),
}) {}

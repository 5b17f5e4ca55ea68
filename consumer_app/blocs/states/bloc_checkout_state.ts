import type { AbstractProduct } from '../../model/product/abstract_product';
import { absent, blocState } from '../bloc_state';
import { networkValues } from './network_state';

export class CheckoutState extends blocState({
  ...networkValues,
  needsAddress: false,
  needsBirthday: false,
  /**
   * True while an order is being placed or checked. The customer can't leave the checkout until the result is known.
   */
  isPlacingOrder: false,
  /** True while the app checks whether an order was placed, except after a refusal. */
  isCheckingOrder: false,
  /**
   * True if the app could not find out whether the order was placed. If `hasNetworkFailure` is also true, the customer
   * can check again. If not, they have to ask the shop.
   */
  isOrderOutcomeUnknown: false,
  /** True if the back end refused to add the product that the checkout had offered, and no error dialog has said so. */
  isUpsellRefused: false,
  /** The offered product that has just been added to the basket. */
  addedUpsell: absent<AbstractProduct>(),
}) {}

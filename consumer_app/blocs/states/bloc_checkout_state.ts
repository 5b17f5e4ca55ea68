import type { AbstractProduct } from '../../model/product/abstract_product';
import { absent, blocState } from '../bloc_state';
import { networkValues } from './network_state';

export class CheckoutState extends blocState({
  ...networkValues,
  needsAddress: false,
  needsBirthday: false,
  /** Nothing may lead away now, until it is known what became of the order. */
  isPlacingOrder: false,
  /** No answer came, so the app looks for the order itself. */
  isCheckingOrder: false,
  /** Only the retailer can tell now whether something was ordered. */
  isOrderUnclear: false,
  /** The back end does not sell what the checkout has proposed. */
  isUpsellRefused: false,
  /** What the checkout has proposed lies in the basket now. */
  addedUpsell: absent<AbstractProduct>(),
}) {}

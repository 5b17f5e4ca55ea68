import { blocState } from '../bloc_state';
import { networkValues } from './network_state';

export const updateCartValues = {
  ...networkValues,
  itemUpdated: false,
  /** The back end said no. */
  itemRejected: false,
  redirectToCheckout: false,
};

export class UpdateCartState extends blocState(updateCartValues) {}

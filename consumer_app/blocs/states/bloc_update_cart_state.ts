import { blocState } from '../bloc_state';
import { networkValues } from './network_state';

export const updateCartValues = {
  ...networkValues,
  itemUpdated: false,
  /** The back end said no. */
  itemRejected: false,
  redirectToCheckout: false,
  /** There was no answer, so the change may have been made all the same. */
  isUncertain: false,
  /** Nothing was done yet: the customer is asked for the password, and the change is sent again after it. */
  waitsForSignIn: false,
};

export class UpdateCartState extends blocState(updateCartValues) {}

import { blocState } from '../bloc_state';

export class UpdateCartState extends blocState({
  isFetching: false,
  itemUpdated: false,
  /** The back end said no. */
  itemRejected: false,
  redirectToCheckout: false,
}) {}

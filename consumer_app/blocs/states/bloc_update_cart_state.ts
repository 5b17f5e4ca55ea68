import { blocState } from '../bloc_state';

export class UpdateCartState extends blocState({
  isFetching: false,
  itemUpdated: false,
  /** True if the back end refused to add the product, and no error dialog has said so. */
  itemRejected: false,
  redirectToCheckout: false,
}) {}

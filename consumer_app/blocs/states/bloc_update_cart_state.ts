import { blocState } from '../bloc_state';

export class UpdateCartState extends blocState({
  isFetching: false,
  itemUpdated: false,
  /** True if the back end refused to add the product. */
  itemRejected: false,
  redirectToCheckout: false,
}) {}

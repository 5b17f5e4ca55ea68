import { blocState } from '../bloc_state';

export class FreeBottleState extends blocState({
  /** True from the moment the customer chooses another sample until the reload of the offers has ended. */
  isSwapping: false,
  isFetching: false,
  hasNetworkFailure: false,
}) {}

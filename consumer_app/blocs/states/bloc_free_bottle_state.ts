import { blocState } from '../bloc_state';

export class FreeBottleState extends blocState({
  /** A sample is being swapped, and it is not known yet what came of it. */
  isSwapping: false,
  isFetching: false,
  hasNetworkFailure: false,
}) {}

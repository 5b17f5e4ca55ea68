import { blocState } from '../bloc_state';

export class FreeBottleState extends blocState({
  /** True from a swap until the app has loaded its result. */
  isSwapping: false,
  isFetching: false,
  hasNetworkFailure: false,
}) {}

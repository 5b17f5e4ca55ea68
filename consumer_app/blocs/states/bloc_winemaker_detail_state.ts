import { blocState } from '../bloc_state';

export class WinemakerDetailState extends blocState({
  isFetching: false,
  isUpdatingFollowStatus: false,
  /** No maker could be loaded. */
  hasNetworkFailure: false,
}) {}

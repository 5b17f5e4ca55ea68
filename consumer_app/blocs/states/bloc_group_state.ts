import { blocState } from '../bloc_state';

export class GroupState extends blocState({
  isFetching: false,
  isFetchingList: false,
  /** What was asked for last could not be loaded, or changed. */
  hasNetworkFailure: false,
}) {}

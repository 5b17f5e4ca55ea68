import { blocState } from '../bloc_state';

export class PublicProfileState extends blocState({
  isFetching: false,
  /** No profile could be loaded. */
  hasNetworkFailure: false,
}) {}

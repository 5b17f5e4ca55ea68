import { BlocState } from '../bloc_event_state_base';

export interface NetworkFlags {
  isFetching?: boolean;
  isStashingItems?: boolean;
  hasNetworkFailure?: boolean;
  needsReload?: boolean;
  isLoaded?: boolean;
}

export class NetworkState extends BlocState {
  isFetching: boolean;
  isStashingItems: boolean;
  hasNetworkFailure: boolean;
  needsReload: boolean;
  isLoaded: boolean;

  constructor(flags: NetworkFlags = {}) {
    super();
    this.isFetching = flags.isFetching ?? false;
    this.isStashingItems = flags.isStashingItems ?? false;
    this.hasNetworkFailure = flags.hasNetworkFailure ?? false;
    this.needsReload = flags.needsReload ?? false;
    this.isLoaded = flags.isLoaded ?? false;
  }
}

import { blocState } from '../bloc_state';

export const networkValues = {
  isFetching: false,
  isStashingItems: false,
  hasNetworkFailure: false,
  needsReload: false,
  isLoaded: false,
};

export class NetworkState extends blocState(networkValues) {}

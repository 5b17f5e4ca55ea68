import { blocState } from '../bloc_state';

export const networkValues = {
  isFetching: false,
  hasNetworkFailure: false,
  isLoaded: false,
};

export class NetworkState extends blocState(networkValues) {}

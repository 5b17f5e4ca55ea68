import { blocState } from '../bloc_state';

export class AddAddressState extends blocState({
  isFetching: false,
  hasNetworkFailure: false,
  addressAdded: false,
}) {}

import { blocState } from '../bloc_state';

export class FriendsState extends blocState({
  isFetching: false,
  hasNetworkFailure: false,
}) {}

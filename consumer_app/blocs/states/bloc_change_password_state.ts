import { absent, blocState } from '../bloc_state';

export class ChangePasswordState extends blocState({
  message: absent<string>(),
  success: false,
  isFetching: false,
  hasNetworkFailure: false,
}) {}

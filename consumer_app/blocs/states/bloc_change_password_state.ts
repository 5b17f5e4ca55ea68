import { BlocState } from '../bloc_event_state_base';

interface ChangePasswordValues {
  readonly message?: string;
  readonly success?: boolean;
  readonly isFetching?: boolean;
  readonly hasNetworkFailure?: boolean;
}

export class ChangePasswordState extends BlocState {
  readonly message?: string;
  readonly success: boolean;
  readonly isFetching: boolean;
  readonly hasNetworkFailure: boolean;

  constructor(values: ChangePasswordValues) {
    super();
    this.message = values.message;
    this.success = values.success ?? false;
    this.isFetching = values.isFetching ?? false;
    this.hasNetworkFailure = values.hasNetworkFailure ?? false;
  }
}

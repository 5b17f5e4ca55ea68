import { BlocState } from '../bloc_event_state_base';

type Outcome = 'isFetching' | 'emailSent' | 'resetFailed' | 'hasNetworkFailure';

/** The progress of a request for a new password. Exactly one of the four getters returns true. */
export class ForgotPasswordState extends BlocState {
  constructor(
    private readonly outcome: Outcome,
    /** Explains a failed request to the customer. If missing, the view shows its own text. */
    readonly message?: string,
  ) {
    super();
  }

  get isFetching(): boolean {
    return this.outcome === 'isFetching';
  }

  get emailSent(): boolean {
    return this.outcome === 'emailSent';
  }

  get resetFailed(): boolean {
    return this.outcome === 'resetFailed';
  }

  get hasNetworkFailure(): boolean {
    return this.outcome === 'hasNetworkFailure';
  }
}

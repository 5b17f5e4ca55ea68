import { BlocState } from '../bloc_event_state_base';

type Outcome = 'isFetching' | 'emailSent' | 'resetFailed' | 'hasNetworkFailure';

/** Exactly one of the four holds. */
export class ForgotPasswordState extends BlocState {
  constructor(
    private readonly outcome: Outcome,
    /** Why there was no usable answer, where more is known than that. */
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

import { AuthService } from '../services/auth_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { ForgotPasswordEvent } from './events/bloc_forgot_password_event';
import { ForgotPasswordState } from './states/bloc_forgot_password_state';

export class ForgotPasswordBloc extends BlocEventStateBase<
  ForgotPasswordEvent,
  ForgotPasswordState
> {
  protected async *eventHandler(event: ForgotPasswordEvent): AsyncGenerator<ForgotPasswordState> {
    yield new ForgotPasswordState('isFetching');
    yield await AuthService.instance().resetPassword(event.emailAddress);
  }

  protected override failureState(): ForgotPasswordState {
    return new ForgotPasswordState('hasNetworkFailure');
  }
}

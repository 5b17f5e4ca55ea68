import { AuthService } from '../services/auth_service';
import { strings } from '../services/string_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import type { ChangePasswordEvent } from './events/bloc_change_password_event';
import { ChangePasswordState } from './states/bloc_change_password_state';

export class ChangePasswordBloc extends BlocEventStateBase<
  ChangePasswordEvent,
  ChangePasswordState
> {
  protected async *eventHandler(event: ChangePasswordEvent): AsyncGenerator<ChangePasswordState> {
    yield new ChangePasswordState({ isFetching: true });
    const { currentPassword, newPassword } = event;
    yield await AuthService.instance().changePassword(currentPassword, newPassword, {
      event,
      bloc: this,
    });
  }

  protected override failureState(): ChangePasswordState {
    return new ChangePasswordState({
      hasNetworkFailure: true,
      message: strings.session.couldNotUpdatePassword,
    });
  }
}

import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { AuthenticationEventSubmitReauth } from '../../blocs/events/bloc_auth_event';
import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import { AuthService } from '../../services/auth_service';
import { BiometricService } from '../../services/biometric_service';

const minSessionAge = 60_000;

/** Signs in with the stored password after a biometric check. Returns false if no sign-in was started. */
export async function reauthenticateByBiometrics(state: AuthenticationState): Promise<boolean> {
  // Prevents a login loop: if the back end refuses a session that is less than a minute old, it would refuse the next
  // one, too.
  if (AuthService.instance().isYoungerThan(minSessionAge)) return false;
  const service = BiometricService.instance();
  const method = await service.getAvailableBiometricMethod();
  if (!method || !(await service.authenticateWithBiometrics(method))) return false;

  const password = AuthService.instance().customerPassword ?? '';
  const options = { savePassword: true };
  AuthenticationBloc.instance().emitEvent(
    new AuthenticationEventSubmitReauth(password, state.allowCancelReauth, options),
  );
  return true;
}

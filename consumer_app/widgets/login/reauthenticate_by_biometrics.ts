import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { AuthenticationEventSubmitReauth } from '../../blocs/events/bloc_auth_event';
import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import { AuthService } from '../../services/auth_service';
import { BiometricService } from '../../services/biometric_service';

const shortestSession = 60_000;

/**
 * Signs in again with the password that was kept for this, once the device has recognised the customer.
 * False when it has not.
 */
export async function reauthenticateByBiometrics(state: AuthenticationState): Promise<boolean> {
  // Where the back end refuses the new session as well, a face before the phone would sign in without end.
  if (AuthService.instance().isYoungerThan(shortestSession)) return false;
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

import { AuthenticationBloc } from '../../blocs/auth_bloc';
import { AuthenticationEventSubmitReauth } from '../../blocs/events/bloc_auth_event';
import type { AuthenticationState } from '../../blocs/states/bloc_auth_state';
import { AuthService } from '../../services/auth_service';
import { BiometricService } from '../../services/biometric_service';

/**
 * Signs in again with the password that was kept for this, once the device has recognised the customer.
 * False when it has not.
 */
export async function reauthenticateByBiometrics(state: AuthenticationState): Promise<boolean> {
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

import { AuthService } from '../services/auth_service';
import { BiometricService } from '../services/biometric_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  BiometricEventAuthenticate,
  BiometricEventCheckStatus,
  BiometricEventForceUpdateEnabled,
  BiometricEventUpdateEnabled,
} from './events/bloc_biometric_event';
import type { BiometricEvent } from './events/bloc_biometric_event';
import { BiometricState } from './states/bloc_biometric_state';

/** Checks whether biometric sign-in is available and turned on, and turns it on or off. */
export class BiometricBloc extends BlocEventStateBase<BiometricEvent, BiometricState> {
  protected async *eventHandler(event: BiometricEvent): AsyncGenerator<BiometricState> {
    const authService = AuthService.instance();
    if (event instanceof BiometricEventCheckStatus) {
      yield new BiometricState({ isFetching: true });
      yield await this.checkStatus();
    } else if (event instanceof BiometricEventAuthenticate) {
      const { biometricMethod, password } = event;
      const { isAuthenticated } = await authService.login(password, event, this);
      if (isAuthenticated) await authService.updateBiometricPreference(true, password);
      yield new BiometricState({
        biometricEnabled: isAuthenticated,
        biometricAuthPossible: true,
        biometricMethod,
        authFailed: !isAuthenticated,
      });
    } else if (event instanceof BiometricEventForceUpdateEnabled) {
      await authService.updateBiometricPreference(true, event.password);
      yield new BiometricState({ biometricEnabled: true });
    } else if (event instanceof BiometricEventUpdateEnabled) {
      const { biometricMethod, enabled } = event;
      if (!enabled) await authService.updateBiometricPreference(false, '');
      yield new BiometricState({
        needsAuth: enabled,
        biometricAuthPossible: true,
        biometricMethod,
      });
    } else event satisfies never;
  }

  protected override failureState(): BiometricState {
    return new BiometricState({});
  }

  private async checkStatus(): Promise<BiometricState> {
    const authService = AuthService.instance();
    // Don't offer biometric sign-in to customers who signed in by Facebook. It needs a password, and they have entered
    // none.
    if (authService.customer?.didAuthViaFacebook) return new BiometricState({});
    const service = BiometricService.instance();
    const biometricAuthPossible = await service.hasBiometricsPermission();
    const biometricMethod = await service.getAvailableBiometricMethod();
    const biometricEnabled = biometricMethod !== undefined && authService.biometricsEnabled;
    return new BiometricState({ biometricAuthPossible, biometricEnabled, biometricMethod });
  }
}

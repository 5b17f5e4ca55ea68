import type { BiometricType } from '../../services/biometric_service';
import { NetworkState } from './network_state';

interface BiometricValues {
  readonly isFetching?: boolean;
  readonly biometricAuthPossible?: boolean;
  readonly biometricEnabled?: boolean;
  readonly biometricMethod?: BiometricType;
  readonly needsAuth?: boolean;
  readonly authFailed?: boolean;
}

export class BiometricState extends NetworkState {
  /** Whether the device can check this customer's face or fingerprint. */
  readonly biometricAuthPossible: boolean;
  readonly biometricEnabled: boolean;
  readonly biometricMethod?: BiometricType;
  /** The password must be given before biometric sign-in is turned on. */
  readonly needsAuth: boolean;
  readonly authFailed: boolean;

  constructor(values: BiometricValues) {
    super({ isFetching: values.isFetching });
    this.biometricAuthPossible = values.biometricAuthPossible ?? false;
    this.biometricEnabled = values.biometricEnabled ?? false;
    this.biometricMethod = values.biometricMethod;
    this.needsAuth = values.needsAuth ?? false;
    this.authFailed = values.authFailed ?? false;
  }
}

import type { BiometricType } from '../../services/biometric_service';

import { absent, blocState } from '../bloc_state';

export class BiometricState extends blocState({
  isFetching: false,
  /** Whether the device can check this customer's face or fingerprint. */
  biometricAuthPossible: false,
  biometricEnabled: false,
  biometricMethod: absent<BiometricType>(),
  /** The password must be given before biometric sign-in is turned on. */
  needsAuth: false,
  authFailed: false,
}) {}

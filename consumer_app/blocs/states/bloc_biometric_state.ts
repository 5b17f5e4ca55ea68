import type { BiometricType } from '../../services/biometric_service';

import { absent, blocState } from '../bloc_state';

export class BiometricState extends blocState({
  isFetching: false,
  /** True if the customer can turn on biometric sign-in on this device. */
  biometricAuthPossible: false,
  biometricEnabled: false,
  biometricMethod: absent<BiometricType>(),
  /** True if the customer has to enter their password before biometric sign-in is turned on. */
  needsAuth: false,
  authFailed: false,
}) {}

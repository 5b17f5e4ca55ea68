import type { Biometrics } from './biometrics';

export const biometrics: Biometrics = {
  async availableKinds() {
    return [];
  },
  async authenticate() {
    throw new Error('Biometric check failed: not_available');
  },
};

import type { BiometricOptions, Biometrics } from './biometrics';

interface BiometricsFake extends Biometrics {
  kinds: string[];
  /** The result of each check. A pending promise keeps the prompt open. */
  result: boolean | Promise<boolean>;
  /** Set to make all calls fail with this error. */
  failure: Error | undefined;
  checks: BiometricOptions[];
  reset(): void;
}

export const biometrics: BiometricsFake = {
  kinds: [],
  result: true,
  failure: undefined,
  checks: [],
  async availableKinds() {
    if (biometrics.failure) throw biometrics.failure;
    return biometrics.kinds;
  },
  async authenticate(options) {
    biometrics.checks.push(options);
    if (biometrics.failure) throw biometrics.failure;
    return biometrics.result;
  },
  reset() {
    biometrics.kinds = [];
    biometrics.result = true;
    biometrics.failure = undefined;
    biometrics.checks = [];
  },
};

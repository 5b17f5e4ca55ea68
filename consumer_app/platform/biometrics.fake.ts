import type { BiometricOptions, Biometrics } from './biometrics';

interface BiometricsFake extends Biometrics {
  kinds: string[];
  /** The customer's answer to each check; a promise of the test's own keeps the prompt open. */
  answer: boolean | Promise<boolean>;
  /** While set, the platform fails with it. */
  failure: Error | undefined;
  checks: BiometricOptions[];
  reset(): void;
}

export const biometrics: BiometricsFake = {
  kinds: [],
  answer: true,
  failure: undefined,
  checks: [],
  async availableKinds() {
    if (biometrics.failure) throw biometrics.failure;
    return biometrics.kinds;
  },
  async authenticate(options) {
    biometrics.checks.push(options);
    if (biometrics.failure) throw biometrics.failure;
    return biometrics.answer;
  },
  reset() {
    biometrics.kinds = [];
    biometrics.answer = true;
    biometrics.failure = undefined;
    biometrics.checks = [];
  },
};

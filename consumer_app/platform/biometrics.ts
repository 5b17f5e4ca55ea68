import {
  authenticateAsync,
  AuthenticationType,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { AppState } from 'react-native';

export interface BiometricOptions {
  /** The text that the system's prompt shows. */
  reason: string;
  /** If true, the customer can't use the device's PIN, pattern or passcode instead. */
  biometricsOnly: boolean;
  /** If true, restarts a check that was interrupted because the app went to the background. */
  sticky: boolean;
  /** Has no effect, because the biometrics library has no such option. */
  useErrorDialogs: boolean;
  /** If true, the customer has to confirm a face match, where the platform supports that. */
  sensitiveTransaction: boolean;
}

export interface Biometrics {
  /**
   * Returns the kinds of biometrics that the device supports: 'face', 'fingerprint', 'iris' or 'other'. Returns an
   * empty list if the customer hasn't set up any.
   */
  availableKinds(): Promise<string[]>;
  /**
   * Returns false if the check is cancelled or times out, or if the customer isn't recognised. Rejects on other errors,
   * such as a lockout after too many attempts.
   */
  authenticate(options: BiometricOptions): Promise<boolean>;
}

const kinds: Record<AuthenticationType, string> = {
  [AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.IRIS]: 'iris',
};

const refusalErrors: readonly string[] = [
  'user_cancel',
  'app_cancel',
  'system_cancel',
  'user_fallback',
  'authentication_failed',
  'timeout',
];

function waitForForeground(): Promise<void> {
  if (AppState.currentState === 'active') return Promise.resolve();
  return new Promise((resolve) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });
}

export const biometrics: Biometrics = {
  async availableKinds() {
    if (!(await isEnrolledAsync())) return [];
    return (await supportedAuthenticationTypesAsync()).map((type) => kinds[type] ?? 'other');
  },
  async authenticate(options) {
    // Wait until the app is in the foreground. Android never shows a prompt that is requested in the background, and
    // the library then cancels all later prompts.
    await waitForForeground();
    const result = await authenticateAsync({
      promptMessage: options.reason,
      disableDeviceFallback: options.biometricsOnly,
      requireConfirmation: options.sensitiveTransaction,
      ...(options.biometricsOnly && { fallbackLabel: '' }),
    });
    if (result.success) return true;
    // On Android, the library reports an interrupted check as cancelled by the customer. If the app is in the
    // background, treat the check as interrupted.
    const isInterrupted =
      result.error === 'system_cancel' || AppState.currentState === 'background';
    if (options.sticky && isInterrupted) return biometrics.authenticate(options);
    if (refusalErrors.includes(result.error)) return false;
    throw new Error(`Biometric check failed: ${result.error}`);
  },
};

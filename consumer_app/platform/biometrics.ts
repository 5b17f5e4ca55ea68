import {
  authenticateAsync,
  AuthenticationType,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { AppState } from 'react-native';

export interface BiometricOptions {
  /** Shown in the system's prompt. */
  reason: string;
  /** No way round by the device's PIN, pattern or passcode. */
  biometricsOnly: boolean;
  /** A check that the app's way to the background interrupted starts again when it comes back. */
  sticky: boolean;
  /** Allows the platform's own error dialogs, where it has any. */
  useErrorDialogs: boolean;
  /** A face match needs the customer's confirmation, where the platform supports it. */
  sensitiveTransaction: boolean;
}

export interface Biometrics {
  /** 'face', 'fingerprint', 'iris' or another kind; none unless the customer has enrolled. */
  availableKinds(): Promise<string[]>;
  /** False when the customer cancels or isn't recognised; rejects when the platform fails. */
  authenticate(options: BiometricOptions): Promise<boolean>;
}

const kinds: Record<AuthenticationType, string> = {
  [AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.IRIS]: 'iris',
};

const refusals: readonly string[] = [
  'user_cancel',
  'app_cancel',
  'system_cancel',
  'user_fallback',
  'authentication_failed',
  'timeout',
];

function foreground(): Promise<void> {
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
    // Asked for behind another app, Android never shows the prompt, and refuses each later one.
    await foreground();
    const result = await authenticateAsync({
      promptMessage: options.reason,
      disableDeviceFallback: options.biometricsOnly,
      requireConfirmation: options.sensitiveTransaction,
      ...(options.biometricsOnly && { fallbackLabel: '' }),
    });
    if (result.success) return true;
    // Android reports an interrupted check as cancelled by the customer.
    const isInterrupted =
      result.error === 'system_cancel' || AppState.currentState === 'background';
    if (options.sticky && isInterrupted) return biometrics.authenticate(options);
    if (refusals.includes(result.error)) return false;
    throw new Error(`Biometric check failed: ${result.error}`);
  },
};

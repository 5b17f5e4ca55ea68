import { AppState } from 'react-native';
import type { AppStateStatus } from 'react-native';
import { biometrics } from './biometrics';

/** Simulates Android: a prompt requested in the background never appears, and all later prompts are cancelled. */
const mockPhone = { isActive: false, hasLostPrompt: false };
jest.mock('expo-local-authentication', () => ({
  AuthenticationType: {},
  async authenticateAsync() {
    if (mockPhone.hasLostPrompt) return { success: false, error: 'app_cancel' };
    if (mockPhone.isActive) return { success: true };
    mockPhone.hasLostPrompt = true;
    return new Promise(() => {});
  },
}));

test('delays a biometric check that is requested in the background until the app is active again', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  AppState.currentState = 'background';
  const check = biometrics.authenticate({
    reason: 'Log in',
    biometricsOnly: true,
    sticky: true,
    useErrorDialogs: true,
    sensitiveTransaction: true,
  });
  await Promise.resolve();
  expect(mockPhone.hasLostPrompt).toBe(false);

  mockPhone.isActive = true;
  for (const [, listener] of listen.mock.calls)
    (listener as (state: AppStateStatus) => void)('active');
  expect(await check).toBe(true);
});

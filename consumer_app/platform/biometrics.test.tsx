import { AppState } from 'react-native';
import type { AppStateStatus } from 'react-native';
import { biometrics } from './biometrics';

/** Android loses a prompt that it is asked for behind another app, and then refuses each later one. */
const mockPhone = { isInFront: false, hasLostPrompt: false };
jest.mock('expo-local-authentication', () => ({
  AuthenticationType: {},
  async authenticateAsync() {
    if (mockPhone.hasLostPrompt) return { success: false, error: 'app_cancel' };
    if (mockPhone.isInFront) return { success: true };
    mockPhone.hasLostPrompt = true;
    return new Promise(() => {});
  },
}));

test('a check that falls due behind another app waits until the customer is back', async () => {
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

  mockPhone.isInFront = true;
  for (const [, tell] of listen.mock.calls) (tell as (state: AppStateStatus) => void)('active');
  expect(await check).toBe(true);
});

import { facebookLogin } from './facebook_login';

/**
 * Simulates the token that the SDK stores on the device until `logOut()`. The SDK refuses a login while it stores
 * another account's token.
 */
let mockStoredToken: { accessToken: string; expirationTime: number } | null;
jest.mock('react-native-fbsdk-next', () => ({
  AccessToken: { getCurrentAccessToken: async () => mockStoredToken },
  LoginManager: {
    logInWithPermissions: async () => {
      if (mockStoredToken) throw new Error('User logged in as different Facebook user.');
      mockStoredToken = { accessToken: 'new', expirationTime: 1 };
      return { isCancelled: false };
    },
    logOut: () => void (mockStoredToken = null),
  },
  Settings: { initializeSDK() {} },
}));

test('logs in even if the SDK still has the token of a previous login, and leaves no token on the device', async () => {
  mockStoredToken = { accessToken: 'old', expirationTime: 1 };
  expect(await facebookLogin.logIn(['email'])).toMatchObject({ status: 'success', token: 'new' });
  expect(mockStoredToken).toBeNull();
});

import { facebookLogin } from './facebook_login';

/** The SDK keeps the token on the device until the app logs out, whoever uses the app by then. */
let mockKept: { accessToken: string; expirationTime: number } | null;
jest.mock('react-native-fbsdk-next', () => ({
  AccessToken: { getCurrentAccessToken: async () => mockKept },
  LoginManager: {
    logInWithPermissions: async () => {
      if (mockKept) throw new Error('User logged in as different Facebook user.');
      mockKept = { accessToken: 'new', expirationTime: 1 };
      return { isCancelled: false };
    },
    logOut: () => void (mockKept = null),
  },
  Settings: { initializeSDK() {} },
}));

test('a login takes the token, and leaves none on the device', async () => {
  mockKept = { accessToken: 'old', expirationTime: 1 };
  expect(await facebookLogin.logIn(['email'])).toMatchObject({ status: 'success', token: 'new' });
  expect(mockKept).toBeNull();
});

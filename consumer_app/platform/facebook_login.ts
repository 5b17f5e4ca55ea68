/** The result of a login with Facebook, without types of the SDK. */
export interface CustomFacebookLoginResult {
  status: 'success' | 'cancelled' | 'failed' | 'operationInProgress';
  message?: string;
  token?: string;
  /** When `token` expires, in milliseconds since 1970. */
  expiryTime?: number;
}

export interface FacebookLogin {
  logIn(permissions: readonly string[]): Promise<CustomFacebookLoginResult>;
}

async function logIn(permissions: readonly string[]): Promise<CustomFacebookLoginResult> {
  // Load the SDK on demand, for privacy: most of it becomes active once loaded. On Android, the library requests
  // settings from Facebook at launch in any case.
  const { AccessToken, LoginManager, Settings } = await import('react-native-fbsdk-next');
  Settings.initializeSDK();
  // The SDK refuses a login while it stores another account's token.
  LoginManager.logOut();
  const { isCancelled } = await LoginManager.logInWithPermissions([...permissions]);
  if (isCancelled) return { status: 'cancelled' };
  const token = await AccessToken.getCurrentAccessToken();
  // Remove the token from the device. Otherwise it would still be there after the customer signs out, and could open a
  // new session.
  LoginManager.logOut();
  if (!token) return { status: 'failed', message: 'Facebook gave no access token' };
  return { status: 'success', token: token.accessToken, expiryTime: token.expirationTime };
}

let isRunning = false;

export const facebookLogin: FacebookLogin = {
  async logIn(permissions) {
    if (isRunning) return { status: 'operationInProgress' };
    isRunning = true;
    try {
      return await logIn(permissions);
    } catch (error) {
      return { status: 'failed', message: error instanceof Error ? error.message : String(error) };
    } finally {
      isRunning = false;
    }
  },
};

/** The app's own copy of what the SDK says of a login. */
export interface CustomFacebookLoginResult {
  status: 'success' | 'cancelled' | 'failed' | 'operationInProgress';
  message?: string;
  token?: string;
  /** Milliseconds since the epoch. */
  expiryTime?: number;
}

export interface FacebookLogin {
  logIn(permissions: readonly string[]): Promise<CustomFacebookLoginResult>;
}

async function logIn(permissions: readonly string[]): Promise<CustomFacebookLoginResult> {
  // Whoever never comes here has little to do with Facebook. The library itself asks it for settings at Android's start,
  // and the rest begins to work once it is loaded.
  const { AccessToken, LoginManager, Settings } = await import('react-native-fbsdk-next');
  Settings.initializeSDK();
  // The SDK refuses a login while it holds the token of somebody else's.
  LoginManager.logOut();
  const { isCancelled } = await LoginManager.logInWithPermissions([...permissions]);
  if (isCancelled) return { status: 'cancelled' };
  const token = await AccessToken.getCurrentAccessToken();
  // It would keep the token on the device, which alone opens a session, beyond the sign-out.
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

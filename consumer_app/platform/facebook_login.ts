/** The result of a login with Facebook, in the app's own type instead of the SDK's. */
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
  // For privacy, activate the SDK only when the customer logs in with Facebook. Before that, it only requests settings
  // from Facebook when the app launches.
  const { AccessToken, LoginManager, Settings } = await import('react-native-fbsdk-next');
  Settings.initializeSDK();
  // The SDK refuses a login while it stores another account's token.
  LoginManager.logOut();
  const { isCancelled } = await LoginManager.logInWithPermissions([...permissions]);
  if (isCancelled) return { status: 'cancelled' };
  const token = await AccessToken.getCurrentAccessToken();
  // Remove the token from the device. It would otherwise remain there after the customer signs out, and could be used
  // to sign in again.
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

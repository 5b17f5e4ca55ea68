import type { FacebookLogin, CustomFacebookLoginResult } from './facebook_login';

interface FacebookLoginFake extends FacebookLogin {
  /** The result of each login. A pending promise keeps the login open. */
  result: CustomFacebookLoginResult | Promise<CustomFacebookLoginResult>;
  /** The permissions that each login has requested from Facebook. */
  logins: (readonly string[])[];
  reset(): void;
}

const success: CustomFacebookLoginResult = {
  status: 'success',
  token: 'facebook-token',
  expiryTime: Date.UTC(2030, 0, 1),
};

export const facebookLogin: FacebookLoginFake = {
  result: success,
  logins: [],
  async logIn(permissions) {
    facebookLogin.logins.push(permissions);
    return facebookLogin.result;
  },
  reset() {
    facebookLogin.result = success;
    facebookLogin.logins = [];
  },
};

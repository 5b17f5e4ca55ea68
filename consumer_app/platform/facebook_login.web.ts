import type { FacebookLogin } from './facebook_login';

export const facebookLogin: FacebookLogin = {
  async logIn() {
    return { status: 'failed', message: 'Facebook login is not available in the browser' };
  },
};

import type { PageCookies } from './page_cookies';

interface PageCookiesFake extends PageCookies {
  /** The customer to whose session the cookies belong. */
  signedInCustomer: string | undefined;
}

export const pageCookies: PageCookiesFake = {
  signedInCustomer: undefined,
  clear() {
    pageCookies.signedInCustomer = undefined;
  },
};

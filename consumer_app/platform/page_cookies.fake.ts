import type { PageCookies } from './page_cookies';

interface PageCookiesFake extends PageCookies {
  /** The customer to whose session the cookies belong. */
  owner: string | undefined;
}

export const pageCookies: PageCookiesFake = {
  owner: undefined,
  clear() {
    pageCookies.owner = undefined;
  },
};

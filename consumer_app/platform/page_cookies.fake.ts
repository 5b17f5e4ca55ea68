import type { PageCookies } from './page_cookies';

interface PageCookiesFake extends PageCookies {
  /** Whose session the website's pages belong to. */
  owner: string | undefined;
}

export const pageCookies: PageCookiesFake = {
  owner: undefined,
  clear() {
    pageCookies.owner = undefined;
  },
};

import type { PageCookies } from './page_cookies';

export const pageCookies: PageCookies = { clear() {} };

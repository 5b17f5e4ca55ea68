import { Networking } from 'react-native';

export interface PageCookies {
  clear(): void;
}

/**
 * The cookies of web pages in the app. Android shares them among all web views. On iOS, none are stored (see
 * `web_view_restrictions.ts`).
 */
export const pageCookies: PageCookies = {
  clear: () => Networking.clearCookies(() => {}),
};

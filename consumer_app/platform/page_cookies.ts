import { Networking } from 'react-native';

export interface PageCookies {
  clear(): void;
}

/**
 * The cookies of web pages in the app. Android shares them among all web views. On iOS, none are stored (see
 * `kept_from_pages.ts`).
 */
export const pageCookies: PageCookies = {
  clear: () => Networking.clearCookies(() => {}),
};

import { Networking } from 'react-native';

export interface PageCookies {
  clear(): void;
}

/** Android shares them among all web pages in the app. iPhones keep none (`kept_from_pages.ts`). */
export const pageCookies: PageCookies = {
  clear: () => Networking.clearCookies(() => {}),
};

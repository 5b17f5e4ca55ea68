import { appPages } from './app_pages.ts';
import { basketPages } from './basket_pages.ts';
import { checkoutPages } from './checkout_pages.ts';
import type { ContentPages } from './content_page.ts';
import { homePages } from './home_pages.ts';
import { promotionPages } from './promotion_pages.ts';
import { searchPages } from './search_pages.ts';
import { signUpPages } from './sign_up_pages.ts';

/** All content pages: texts, pictures and settings that the shop's editors maintain, and the app requests by path. */
export const contentPages: ContentPages = {
  ...appPages,
  ...basketPages,
  ...checkoutPages,
  ...homePages,
  ...promotionPages,
  ...searchPages,
  ...signUpPages,
};

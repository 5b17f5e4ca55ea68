import { firstCaseProducts } from '../subscriptions/first_case.ts';
import type { ContentPages } from './content_page.ts';

/**
 * The content page for sign-ups. It contains the product ids with which the app orders the first case of a
 * subscription.
 */
export const signUpPages: ContentPages = {
  'wine-cellaro-signup-case.html': () => ({
    objects: Object.entries(firstCaseProducts).map(([name, objectId], index) => ({
      id: index + 1,
      name,
      objectId,
      objectType: 'p',
    })),
  }),
};

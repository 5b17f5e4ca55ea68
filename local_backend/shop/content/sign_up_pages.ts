import { firstCaseProducts } from '../subscriptions/first_case.ts';
import type { ContentPages } from './content_page.ts';

/** The content page from which the app gets the ids of the products that stand for a first case. */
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

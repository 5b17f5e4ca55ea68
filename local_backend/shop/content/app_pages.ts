import { textPage } from './content_page.ts';
import type { ContentPages } from './content_page.ts';

/** Settings for the whole app, such as its minimum supported version and the suggested monthly savings. */
export const appPages: ContentPages = {
  'content/mobile-app/app-privacy.html': () =>
    textPage({
      minimumVersion: '1.0.0',
      updateMessage:
        'A new version of the app is ready, with quicker checkout and clearer tasting notes.',
      warnOnly: 'true',
    }),

  'content/sorvin/sorvin-payment-60.html': () => ({
    objects: [60, 20, 100, 600, 40].map((amount, index) => ({
      id: index + 1,
      name: `amount${index}`,
      priority: amount,
      contentPath: String(amount),
      objectType: 's',
    })),
  }),

  'tagmanager/new_existing/heap-new.html': ({ orders }) => ({
    templateName: `tagmanager/new_existing/heap-${orders.length > 0 ? 'existing' : 'new'}.html`,
    objects: [],
  }),
};

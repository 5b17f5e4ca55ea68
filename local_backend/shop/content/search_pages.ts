import { textPage } from './content_page.ts';
import type { ContentPages } from './content_page.ts';

export const searchPages: ContentPages = {
  'mobile-app-search-messaging.html': () =>
    textPage({
      topMessage: 'Can’t find it? Scan the label, and we’ll look for you.',
    }),

  'mobile-app-label-scan-rules.html': () =>
    textPage({
      resolutionPreset: 'high',
      useAutofocus: 'true',
      offerPhotoUpload: 'true',
      resizedImageWidth: '400',
      jpgEncodingQuality: '85',
    }),

  // The banner for search results that are cases. The app also requests banners for other kinds of results, but the
  // shop has none.
  'app-search-results-case-banner.html': (_, origin) =>
    textPage({
      title: 'Build your own dozen',
      description: 'Pick twelve bottles, and we take 5% off.',
      actionText: 'Choose wines',
      isActionURL: 'true',
      contentUrl: `${origin}/wines/index`,
      promoBackgroundColor: '0xFFE8F1FD',
      primaryTextPhoneFontSize: '20',
      primaryTextPhoneWidth: '280',
      primaryTextTabletWidth: '500',
    }),
};

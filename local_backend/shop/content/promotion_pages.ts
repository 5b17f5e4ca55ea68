import { textPage } from './content_page.ts';
import type { ContentPage, ContentPages } from './content_page.ts';

const folder = 'app-promotions';

const picture = (origin: string, name: string) =>
  `${origin}/images/content-images/app/promotions/${name}.jpg`;

const bottle = (origin: string, productUrl: string) =>
  `${origin}/content/assortment/${productUrl}/mediumCutout?type=product`;

type Promotion = (origin: string) => Record<string, string>;

/**
 * The promotions on the home tab, from first to last. Each tests a different layout, link or reason to hide a
 * promotion.
 */
const promotions: Readonly<Record<string, Promotion>> = {
  'autumn-reds': (origin) => ({
    tagText: 'This month',
    title: 'Reds for cold evenings',
    description: 'Four bottles that replace a <b>jumper</b>.',
    actionText: 'See the reds',
    isActionURL: 'true',
    contentUrl: `${origin}/promo/autumn-reds`,
    imageUrl: bottle(origin, 'marisol-vega-garnacha-2023'),
    imageAlignment_phone: 'centerRight',
    phoneBoxFit: 'contain',
    imageTopPadding_phone: '16',
    imageTopPadding_tabletPortrait: '0',
    promoBackgroundColor: '0xFFF6DDD3',
    tabletPortraitImageUrl: picture(origin, 'autumn-reds-upright'),
    tabletLandscapeImageUrl: picture(origin, 'autumn-reds-sideways'),
    showGradient: 'true',
    primaryTextPhoneWidth: '200',
    primaryTextTabletWidth: '360',
    primaryTextTabletFontSize: '44',
    descriptionTabletFontSize: '18',
    showDescriptionGradient: 'true',
    descriptionGradientColor: '0xFFFFFFFF',
    bottomGradientOpacity_phone: '0,0',
    bottomGradientOpacity_tabletPortrait: '0.75,0.5,0',
  }),
  'full-case': (origin) => ({
    title: 'Twelve travel for free',
    description: 'A full case costs nothing to deliver. How full is yours?',
    actionText: 'My basket',
    contentUrl: '/basket',
    imageUrl: bottle(origin, 'wine-liked'),
    imageAlignment: 'centerRight',
    phoneBoxFit: 'contain',
    tabletPortraitBoxFit: 'contain',
    tabletLandscapeBoxFit: 'contain',
    imageTopPadding: '16',
    promoBackgroundColor: '0xFFFFF3D6',
  }),
  'tasting-notes': (origin) => ({
    tagText: 'Two minutes',
    tagColor: '0xFF0F70E8',
    title: 'Say more than “nice”',
    description: 'How to write a tasting note that your friends believe.',
    actionText: 'Read it',
    isActionURL: 'true',
    internalWebView: 'true',
    contentUrl: `${origin}/tastingnotes`,
    imageUrl: picture(origin, 'tasting-notes'),
    imageAlignment: 'bottomCenter',
    showTopGradient: 'true',
    descriptionColor: '0xFFFFFFFF',
    showDescriptionGradient: 'true',
  }),
  'meet-the-makers': (origin) => ({
    title: 'Come and shake hands',
    description: 'Twelve winemakers, one hall, no speeches.',
    actionText: 'Get a ticket',
    isActionURL: 'true',
    forceBrowserOpen: 'true',
    contentUrl: `${origin}/offers`,
    imageUrl: picture(origin, 'meet-the-makers'),
    primaryTextColor: '0xFFFFFFFF',
    gradientColor: '0xFF0B2A4A',
    showGradient: 'true',
    leftGradientOpacity: '0.9,0.6,0',
    descriptionColor: '0xFFFFFFFF',
    showDescriptionGradient: 'true',
  }),
  'thank-you': () => ({
    title: 'You paid for 412 harvests',
    description: 'That is how many wines our members have made possible. Thank you.',
    buttonVisible: 'false',
    promoBackgroundColor: '0xFF0F70E8',
    primaryTextColor: '0xFFFFFFFF',
    descriptionColor: '0xFFFFFFFF',
    primaryTextPhoneWidth: '260',
  }),
  'not-yet': () => ({ promoVisible: 'false', title: 'Spring fair', contentUrl: '/home' }),
  'next-app': () => ({ minVersion: '99.0.0', title: 'Only in the next app', contentUrl: '/home' }),
};

export const promotionPages: ContentPages = {
  'app-web-promos-v2.html': () =>
    textPage(
      Object.fromEntries(Object.keys(promotions).map((name) => [name, `${folder}/${name}.html`])),
    ),
  ...Object.fromEntries(
    Object.entries(promotions).map(([name, promotion]): [string, ContentPages[string]] => [
      `${folder}/${name}.html`,
      (_, origin): ContentPage => textPage(promotion(origin)),
    ]),
  ),

  // The layout of the card for the group deal. The card's title and picture come from the deal.
  'app-marketplace-promo.html': () =>
    textPage({
      showGradient: 'true',
      gradientColor: '0xFF262626',
      primaryTextPhoneWidth: '260',
      primaryTextTabletWidth: '420',
      primaryTextTabletFontSize: '44',
      secondaryTextColor: '0xFFFFFFFF',
      showDescriptionGradient: 'true',
    }),

  'app-home-web-banner.html': (_, origin) =>
    textPage({
      title: 'A case that is packed already',
      description: 'Six reds, four whites and two surprises.',
      actionText: 'Look inside',
      isActionURL: 'true',
      contentUrl: `${origin}/cases/case-mixed`,
      promoBackgroundColor: '0xFFE8F1FD',
      primaryTextPhoneFontSize: '20',
      primaryTextPhoneWidth: '280',
      primaryTextTabletWidth: '500',
    }),
};

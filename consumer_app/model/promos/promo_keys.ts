import {
  alignment,
  boxFit,
  colour,
  decimal,
  decimals,
  fontWeightIndex,
  htmlText,
  isTrue,
  requiredDecimal,
  plainText,
} from './promo_values';
import type { PromoReader } from './promo_values';
import { WebPromoAttribute } from './web_promo_attribute';

/**
 * Parsers for most settings of a promotion. Some settings exist once for each type of device, such as `phoneBoxFit` and
 * `tabletPortraitBoxFit`.
 */
export const promoFields = {
  promoVisible: isTrue,
  applyOverrides: isTrue,
  minVersion: plainText,
  contentUrl: plainText,
  isActionURL: plainText,
  internalWebView: isTrue,
  forceBrowserOpen: isTrue,

  title: plainText,
  fontFamily: plainText,
  fontWeightIndex,
  primaryTextColor: colour,
  primaryTextPhoneWidth: requiredDecimal,
  primaryTextTabletWidth: requiredDecimal,
  primaryTextPhoneFontSize: requiredDecimal,
  primaryTextTabletFontSize: requiredDecimal,

  tagText: plainText,
  tagColor: colour,
  tagFontColor: colour,
  tagFontFamily: plainText,
  tagFontSize: requiredDecimal,
  tagFontWeightIndex: fontWeightIndex,
  tagLetterSpacing: requiredDecimal,

  actionText: plainText,
  buttonVisible: isTrue,

  promoBackgroundColor: colour,
  phoneHeightRatio: requiredDecimal,
  tabletPortraitHeightRatio: requiredDecimal,
  tabletLandscapeHeightRatio: requiredDecimal,
  phoneContainerHeight: requiredDecimal,
  tabletContainerHeight: requiredDecimal,
  phoneBoxFit: boxFit,
  tabletPortraitBoxFit: boxFit,
  tabletLandscapeBoxFit: boxFit,

  showGradient: plainText,
  gradientColor: colour,
  gradientScale: requiredDecimal,
  showDescriptionGradient: plainText,
  descriptionGradientColor: colour,
  descriptionGradientScale: requiredDecimal,
  showTopGradient: isTrue,
  topGradientColor: colour,
  topGradientScale: requiredDecimal,
};

/** An invalid value doesn't overwrite these colours, but resets any other colour in `promoFields` to `undefined`. */
export const coloursKeptIfInvalid = ['primaryTextColor', 'tagColor', 'promoBackgroundColor'];

export const makeAttributes = () => ({
  imageUrl: new WebPromoAttribute(plainText),
  secondaryText: new WebPromoAttribute(htmlText),
  secondaryTextColor: new WebPromoAttribute(colour),
  secondaryTextFontSize: new WebPromoAttribute(decimal),
  secondaryTextFontFamily: new WebPromoAttribute(plainText),
  secondaryTextWidth: new WebPromoAttribute(decimal),
  imageTopPadding: new WebPromoAttribute(decimal),
  imageLeftPadding: new WebPromoAttribute(decimal),
  topGradientOpacity: new WebPromoAttribute(decimals),
  leftGradientOpacity: new WebPromoAttribute(decimals),
  bottomGradientOpacity: new WebPromoAttribute(decimals),
  imageAlignment: new WebPromoAttribute(alignment),
});

export type PromoAttributes = ReturnType<typeof makeAttributes>;
export type PromoAttributeName = keyof PromoAttributes;

/**
 * Outdated names of settings, which editors may still use. For example, `tabletPortraitImageUrl` is now
 * `imageUrl_tabletPortrait`.
 */
export const legacyAttributeNames: Readonly<
  Record<string, [PromoAttributeName, device: string, reader: PromoReader<unknown>]>
> = {
  tabletPortraitImageUrl: ['imageUrl', 'tabletPortrait', plainText],
  tabletLandscapeImageUrl: ['imageUrl', 'tabletLandscape', plainText],
  description: ['secondaryText', 'phone', plainText],
  descriptionColor: ['secondaryTextColor', 'phone', colour],
  descriptionPhoneFontSize: ['secondaryTextFontSize', 'phone', requiredDecimal],
  descriptionTabletFontSize: ['secondaryTextFontSize', 'tabletPortrait', requiredDecimal],
  descriptionPhoneWidth: ['secondaryTextWidth', 'phone', requiredDecimal],
  descriptionTabletWidth: ['secondaryTextWidth', 'tabletPortrait', requiredDecimal],
};

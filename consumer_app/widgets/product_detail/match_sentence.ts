import { LikeThis } from '../../model/product/like_this';
import type { Product } from '../../model/product/product';
import type { WineProfile } from '../../model/wine_profile/wine_profile';
import { WineStyleService } from '../../services/wine_style_service';
import { tasteMatchTexts as texts } from '../../strings/uk/wine_page_texts';
import { fill } from '../../shared/fill';

const goodMatch = 0.6;

const opinions: Readonly<Record<number, string>> = { 2: texts.love, 1: texts.like };

/**
 * Returns a sentence such as "75% match for you, because you love big reds." Returns only "It's a big red wine." if the
 * customer has no taste profile, or if it is uncertain whether they will like the wine.
 */
export function matchSentence(product: Product, wineProfile: WineProfile | undefined): string {
  const { likeThisEnum, percentageMatch, recommendationScore, wineStyle } = product;
  const styleService = WineStyleService.instance();
  const style = styleService.styleFromParam(wineStyle);
  if (!wineProfile || recommendationScore === undefined || likeThisEnum === LikeThis.Maybe) {
    return fill(texts.itsA, { style: styleService.displayName(style).toLowerCase() });
  }
  const styleScore = wineProfile.averageScoreForStyle(style) ?? 0;
  const isExpected = recommendationScore >= goodMatch === styleScore >= 1;
  return fill(texts.match, {
    percentage: percentageMatch,
    conjunction: isExpected ? texts.because : texts.although,
    opinion: opinions[styleScore] ?? texts.dontLike,
    styles: styleService.displayNameLowercasePlural(style),
  });
}

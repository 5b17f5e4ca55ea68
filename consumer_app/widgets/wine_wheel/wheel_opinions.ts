import { WineStyle } from '../../model/wine_profile/wine_style';
import type { WineProfile } from '../../model/wine_profile/wine_profile';
import { WineStyleService } from '../../services/wine_style_service';
import { AppColors, separatorGrey } from '../../shared/app_colors';
import { wineWheelTexts } from '../../strings/uk/wine_wheel_texts';
import { fill } from '../../shared/fill';
import { stylesOnWheel } from './wheel_geometry';

const loved = 2;
const liked = 1;

export interface WheelOpinions {
  readonly wineProfile?: WineProfile | undefined;
  readonly wineStyle?: WineStyle | undefined;
  /** Shows `wineStyle` as a style that the customer loves, even if `wineProfile` contains another rating. */
  readonly fillStyle?: boolean;
}

/**
 * Returns 2 if the customer loves the style, 1 if they like it, 0 if unsure, and -1 for a dislike. `undefined` if never
 * rated.
 */
export const scoreOf = ({ fillStyle, wineProfile, wineStyle }: WheelOpinions, style: WineStyle) =>
  fillStyle && style === wineStyle ? loved : wineProfile?.averageScoreForStyle(style);

/** Returns the colours of a segment. A loved style is coloured in both rings, a liked one only in the inner ring. */
export function colorsOf(opinions: WheelOpinions, style: WineStyle) {
  const score = scoreOf(opinions, style) ?? 0;
  const color = AppColors.colorByStyle[style]!;
  return {
    middle: score === loved ? color : separatorGrey,
    inner: score >= liked ? color : separatorGrey,
  };
}

const nameOf = (style: WineStyle) => WineStyleService.instance().displayName(style);

/** Describes how much a customer likes one style, for screen readers. */
export function opinionText(opinions: WheelOpinions, style: WineStyle): string {
  const { hate, like, love, notSure, unknown } = wineWheelTexts.opinions;
  const score = scoreOf(opinions, style);
  const text = score === undefined ? unknown : ([notSure, like, love][score] ?? hate);
  return fill(text, { style: nameOf(style) });
}

/** Returns the description of a wheel without buttons, for screen readers. It lists the loved and the liked styles. */
export function wheelText(opinions: WheelOpinions): string {
  const { allLiked, allLoved, noneLiked, wheel } = wineWheelTexts;
  const namesWith = (score: number) =>
    stylesOnWheel.filter((style) => scoreOf(opinions, style) === score).map(nameOf);
  const sentences = [
    [allLoved, namesWith(loved)] as const,
    [allLiked, namesWith(liked)] as const,
  ].flatMap(([text, names]) => (names.length > 0 ? fill(text, { styles: names.join(', ') }) : []));
  return fill(wheel, { opinions: sentences.join('. ') || noneLiked });
}

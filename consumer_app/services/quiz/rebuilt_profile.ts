import type { FlatProfile } from '../../model/wine_profile/flat_profile';
import {
  ProfilePreference,
  StylePreference,
  VariantPreference,
  categoryPreferenceToString,
  profilePreferenceToString,
  stylePreferenceToScore,
  variantPreferenceToString,
} from '../../model/wine_profile/preferences';
import { Profile } from '../../model/wine_profile/profile';
import { QuizKey } from '../../model/wine_profile/quiz';
import { styleQuestions } from '../../model/wine_profile/style_questions';
import type { RatedStyle } from '../../model/wine_profile/style_questions';
import { WineStyleRating } from '../../model/wine_profile/wine_groups';
import { WineProfile } from '../../model/wine_profile/wine_profile';

const highestScore = 2;

export const gradeText = (grade: ProfilePreference | undefined): string | undefined =>
  grade === undefined || grade === ProfilePreference.none
    ? undefined
    : profilePreferenceToString(grade);

/**
 * Returns the profile that results from a finished quiz. Pass the previous profile as `stored`: skipped questions then
 * keep its values.
 */
export function rebuildProfile(flatProfile: FlatProfile, stored?: Profile): Profile {
  const { colourPreference, quiz, subStylePreference } = flatProfile;
  const isSkipped = (key: QuizKey) =>
    quiz !== undefined && quiz.answerTo(key) === undefined && !quiz.isSkippedByAnswer(key);

  const gradeOf = (
    name: 'expertLevel' | 'bottlesPerWeek' | 'spendEveryDay' | 'spendSpecial',
    key: QuizKey,
  ) => (stored && isSkipped(key) ? stored[name] : gradeText(flatProfile[name]));

  const rate = (style: RatedStyle): WineStyleRating | undefined => {
    const { detail, kind, variant } = styleQuestions[style];
    const storedRating = stored?.wineProfile?.ratingOf(style);
    const isHated = quiz?.answerTo(kind) === StylePreference.hate;
    if (stored && !isHated && isSkipped(detail)) return storedRating;
    const preference = flatProfile.stylePreferences.get(style);
    if (!preference) return undefined;
    const score = stylePreferenceToScore(preference);
    const isScoreUnchanged = stored?.wineProfile?.averageScoreForStyle(style) === score;
    if (isScoreUnchanged && isSkipped(variant)) return storedRating;
    return scoreToWineRating(score, isHated ? undefined : quiz?.answerTo(variant));
  };

  return new Profile({
    adventurous:
      stored && isSkipped(QuizKey.adventurous) ? stored.adventurous : flatProfile.adventurous,
    bottlesPerWeek: gradeOf('bottlesPerWeek', QuizKey.bottlesPerWeek),
    expertLevel: gradeOf('expertLevel', QuizKey.expertLevel),
    spendEveryDay: gradeOf('spendEveryDay', QuizKey.usualSpend),
    spendSpecial: gradeOf('spendSpecial', QuizKey.specialSpend),
    // No quiz has questions about the next two preferences, so keep their stored values.
    colourPreference: stored
      ? stored.colourPreference
      : colourPreference && categoryPreferenceToString(colourPreference),
    subStylePreference: stored
      ? stored.subStylePreference
      : subStylePreference && variantPreferenceToString(subStylePreference),
    wineProfile: WineProfile.rating(rate),
  });
}

/**
 * Returns the customer's rating of each style. Ignores which variant of the style they prefer, such as the Old or the
 * New World.
 */
export const ownRatings = ({ stylePreferences }: FlatProfile): WineProfile =>
  WineProfile.rating((style) => {
    const preference = stylePreferences.get(style);
    return preference && scoreToWineRating(stylePreferenceToScore(preference));
  });

/**
 * Scores the two variants of a style: `classic`, such as the Old World, and `modern`, such as the New World. Raises the
 * score of the variant that the customer prefers, up to `highestScore`.
 */
function scoreToWineRating(score: number, variant?: VariantPreference): WineStyleRating {
  const raisedScore = Math.min(score + 1, highestScore);
  return new WineStyleRating({
    classic: variant === VariantPreference.classic ? raisedScore : score,
    modern: variant === VariantPreference.modern ? raisedScore : score,
  });
}

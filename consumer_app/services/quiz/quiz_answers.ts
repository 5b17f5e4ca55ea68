import {
  AdventurePreference,
  ProfilePreference,
  StylePreference,
  VariantPreference,
} from '../../model/wine_profile/preferences';
import { QuizKey } from '../../model/wine_profile/quiz';
import type { QuizAnswer } from '../../model/wine_profile/quiz';
import { answerTexts } from '../../strings/uk/quiz_texts';
import { fillCount } from '../../shared/fill';

/** Returns an answer for each entry of `texts`. The answer's value is the enum member with the same key. */
const answersFrom = <M extends string>(members: Record<M, string>, texts: Record<M, string>) =>
  (Object.keys(texts) as M[]).map((name) => ({ text: texts[name], value: members[name] }));

/**
 * Returns the possible answers to a question such as "Do you like red wine?". If the customer neither loves nor likes
 * the wine, the quiz skips to `nextKind`.
 */
const styleAnswers = (nextKind?: QuizKey): QuizAnswer[] =>
  answersFrom(StylePreference, answerTexts.style).map((answer) => {
    const { value } = answer;
    const isLiked = value === StylePreference.love || value === StylePreference.like;
    return isLiked ? answer : { ...answer, nextKey: nextKind };
  });

const worldAnswers = answersFrom(VariantPreference, answerTexts.world);

const bottleAnswers = [1, 2, 3, 4, 5].map((value) => ({
  value,
  text: fillCount(answerTexts.bottles, value),
}));

/** Each value is the id of a price point of the Wine Cellaro subscription. */
const spendAnswers = [
  { text: answerTexts.spend.eight, value: 5 },
  { text: answerTexts.spend.ten, value: 6 },
  { text: answerTexts.spend.twelve, value: 7 },
  { text: answerTexts.spend.more, value: 8 },
];

export const quizAnswers: Readonly<Record<QuizKey, readonly QuizAnswer[]>> = {
  [QuizKey.expertLevel]: answersFrom(ProfilePreference, answerTexts.expertLevel),
  [QuizKey.bottlesPerWeek]: bottleAnswers,
  [QuizKey.usualSpend]: spendAnswers,
  [QuizKey.specialSpend]: spendAnswers,
  [QuizKey.adventurous]: answersFrom(AdventurePreference, answerTexts.adventurous),
  [QuizKey.red]: styleAnswers(QuizKey.rose),
  [QuizKey.redBig]: styleAnswers(),
  [QuizKey.redSmooth]: styleAnswers(),
  [QuizKey.redFruity]: styleAnswers(),
  [QuizKey.redVariant]: worldAnswers,
  [QuizKey.rose]: styleAnswers(QuizKey.white),
  [QuizKey.roseVariant]: answersFrom(VariantPreference, answerTexts.rose),
  [QuizKey.white]: styleAnswers(QuizKey.sparkling),
  [QuizKey.whiteCrisp]: styleAnswers(),
  [QuizKey.whiteFruity]: styleAnswers(),
  [QuizKey.whiteRich]: styleAnswers(),
  [QuizKey.whiteSweet]: styleAnswers(),
  [QuizKey.whiteVariant]: worldAnswers,
  [QuizKey.sparkling]: styleAnswers(QuizKey.dessertFortified),
  [QuizKey.sparklingVariant]: answersFrom(VariantPreference, answerTexts.sparkling),
  [QuizKey.dessertFortified]: styleAnswers(QuizKey.profilePoll),
  [QuizKey.dessertFortifiedVariant]: answersFrom(VariantPreference, answerTexts.dessert),
  [QuizKey.profilePoll]: [],
  [QuizKey.settingsQuizEnd]: [],
};

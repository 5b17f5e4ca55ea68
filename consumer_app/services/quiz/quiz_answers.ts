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

/**
 * Returns the answers to a question. `texts` has the text of each answer, under the name of an enum member. That member
 * is the answer's value.
 */
const choose = <M extends string>(members: Record<M, string>, texts: Record<M, string>) =>
  (Object.keys(texts) as M[]).map((name) => ({ text: texts[name], value: members[name] }));

/**
 * Returns the answers to the question of how much the customer likes a kind of wine. If they neither love nor like it,
 * the quiz skips to `nextKind`.
 */
const styles = (nextKind?: QuizKey): QuizAnswer[] =>
  choose(StylePreference, answerTexts.style).map((answer) => {
    const { value } = answer;
    const goesOn = value === StylePreference.love || value === StylePreference.like;
    return goesOn ? answer : { ...answer, nextKey: nextKind };
  });

const world = choose(VariantPreference, answerTexts.world);

const bottles = [1, 2, 3, 4, 5].map((value) => ({
  value,
  text: fillCount(answerTexts.bottles, value),
}));

/** Each value is the id of a price point of the Wine Cellaro subscription. */
const spend = [
  { text: answerTexts.spend.eight, value: 5 },
  { text: answerTexts.spend.ten, value: 6 },
  { text: answerTexts.spend.twelve, value: 7 },
  { text: answerTexts.spend.more, value: 8 },
];

export const quizAnswers: Readonly<Record<QuizKey, readonly QuizAnswer[]>> = {
  [QuizKey.expertLevel]: choose(ProfilePreference, answerTexts.expertLevel),
  [QuizKey.bottlesPerWeek]: bottles,
  [QuizKey.usualSpend]: spend,
  [QuizKey.specialSpend]: spend,
  [QuizKey.adventurous]: choose(AdventurePreference, answerTexts.adventurous),
  [QuizKey.red]: styles(QuizKey.rose),
  [QuizKey.redBig]: styles(),
  [QuizKey.redSmooth]: styles(),
  [QuizKey.redFruity]: styles(),
  [QuizKey.redVariant]: world,
  [QuizKey.rose]: styles(QuizKey.white),
  [QuizKey.roseVariant]: choose(VariantPreference, answerTexts.rose),
  [QuizKey.white]: styles(QuizKey.sparkling),
  [QuizKey.whiteCrisp]: styles(),
  [QuizKey.whiteFruity]: styles(),
  [QuizKey.whiteRich]: styles(),
  [QuizKey.whiteSweet]: styles(),
  [QuizKey.whiteVariant]: world,
  [QuizKey.sparkling]: styles(QuizKey.dessertFortified),
  [QuizKey.sparklingVariant]: choose(VariantPreference, answerTexts.sparkling),
  [QuizKey.dessertFortified]: styles(QuizKey.profilePoll),
  [QuizKey.dessertFortifiedVariant]: choose(VariantPreference, answerTexts.dessert),
  [QuizKey.profilePoll]: [],
  [QuizKey.settingsQuizEnd]: [],
};

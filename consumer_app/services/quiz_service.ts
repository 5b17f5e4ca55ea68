import { QuizKey, QuizType } from '../model/wine_profile/quiz';
import type { QuizQuestion } from '../model/wine_profile/quiz';
import { WineStyle, WineStyleType } from '../model/wine_profile/wine_style';
import { AppColors } from '../shared/app_colors';
import { questionTexts, quizTexts } from '../strings/uk/quiz_texts';
import { fill } from '../shared/fill';
import { quizAnswers } from './quiz/quiz_answers';

const tasteKeys = [
  QuizKey.red,
  QuizKey.redBig,
  QuizKey.redSmooth,
  QuizKey.redFruity,
  QuizKey.redVariant,
  QuizKey.rose,
  QuizKey.roseVariant,
  QuizKey.white,
  QuizKey.whiteCrisp,
  QuizKey.whiteFruity,
  QuizKey.whiteRich,
  QuizKey.whiteSweet,
  QuizKey.whiteVariant,
  QuizKey.sparkling,
  QuizKey.sparklingVariant,
  QuizKey.dessertFortified,
  QuizKey.dessertFortifiedVariant,
  QuizKey.profilePoll,
];

const quizKeys: Readonly<Record<QuizType, readonly QuizKey[]>> = {
  [QuizType.editProfile]: [
    QuizKey.expertLevel,
    QuizKey.bottlesPerWeek,
    QuizKey.usualSpend,
    QuizKey.specialSpend,
    QuizKey.adventurous,
    ...tasteKeys,
  ],
  [QuizType.wineCellaroSignupProfile]: [QuizKey.expertLevel, ...tasteKeys],
  [QuizType.wineCellaroSignupSettings]: [
    QuizKey.bottlesPerWeek,
    QuizKey.usualSpend,
    QuizKey.adventurous,
    QuizKey.settingsQuizEnd,
  ],
};

const { colorByStyle, colorByStyleType } = AppColors;

const colors: Readonly<Partial<Record<QuizKey, string | undefined>>> = {
  [QuizKey.red]: colorByStyleType[WineStyleType.AllReds],
  [QuizKey.redBig]: colorByStyle[WineStyle.BigRed],
  [QuizKey.redSmooth]: colorByStyle[WineStyle.SmoothRed],
  [QuizKey.redFruity]: colorByStyle[WineStyle.FruityRed],
  [QuizKey.redVariant]: colorByStyleType[WineStyleType.AllReds],
  [QuizKey.rose]: colorByStyle[WineStyle.Rose],
  [QuizKey.roseVariant]: colorByStyle[WineStyle.Rose],
  [QuizKey.white]: colorByStyleType[WineStyleType.AllWhitesText],
  [QuizKey.whiteCrisp]: colorByStyle[WineStyle.CrispWhite],
  [QuizKey.whiteFruity]: colorByStyle[WineStyle.FruityWhite],
  [QuizKey.whiteRich]: colorByStyle[WineStyle.RichWhite],
  [QuizKey.whiteSweet]: colorByStyle[WineStyle.SweetWhite],
  [QuizKey.whiteVariant]: colorByStyleType[WineStyleType.AllWhitesText],
  [QuizKey.sparkling]: colorByStyle[WineStyle.Sparkling],
  [QuizKey.sparklingVariant]: colorByStyle[WineStyle.Sparkling],
  [QuizKey.dessertFortified]: colorByStyle[WineStyle.DessertFortified],
  [QuizKey.dessertFortifiedVariant]: colorByStyle[WineStyle.DessertFortified],
};

/** Questions whose explanation is left out of the quiz `QuizType.editProfile`. */
const unexplainedWhenEditing = new Set([
  QuizKey.bottlesPerWeek,
  QuizKey.usualSpend,
  QuizKey.specialSpend,
  QuizKey.red,
]);

/** Builds the questions of each quiz. */
export class QuizService {
  private static readonly shared = new QuizService();

  static instance(): QuizService {
    return this.shared;
  }

  buildQuizKeys(quizType: QuizType): readonly QuizKey[] {
    return quizKeys[quizType];
  }

  /** Addresses the customer by `firstName`, if it is set. */
  buildQuizQuestions(quizType: QuizType, firstName = ''): QuizQuestion[] {
    return quizKeys[quizType].map((key, index) => {
      const { about, explanation, title, ...texts } = questionTexts[key];
      const owner = firstName ? fill(quizTexts.ownedBy, { firstName }) : quizTexts.yours;
      const isSettingsQuiz = quizType === QuizType.wineCellaroSignupSettings;
      const isExplained = quizType !== QuizType.editProfile || !unexplainedWhenEditing.has(key);
      return {
        ...texts,
        key,
        index,
        color: colors[key],
        sectionLabel: about && `${owner} ${about}`.toUpperCase(),
        introduction: isSettingsQuiz && index === 0 ? quizTexts.settingsIntroduction : undefined,
        title: title && fill(title, { name: firstName }),
        explanation: isExplained ? explanation : undefined,
        answers: quizAnswers[key],
      };
    });
  }
}

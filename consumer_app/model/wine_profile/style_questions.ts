import { QuizKey } from './quiz';
import { WineStyle } from './wine_style';

const { red, redVariant, white, whiteVariant } = QuizKey;
const { dessertFortified, dessertFortifiedVariant, rose, roseVariant } = QuizKey;
const { sparkling, sparklingVariant } = QuizKey;

/**
 * The quiz questions that rate each style, such as fruity reds. `kind` asks whether the customer likes red wine,
 * `detail` whether they like fruity reds, and `variant` whether they prefer reds from the Old or the New World.
 */
export const styleQuestions = {
  [WineStyle.BigRed]: { kind: red, detail: QuizKey.redBig, variant: redVariant },
  [WineStyle.FruityRed]: { kind: red, detail: QuizKey.redFruity, variant: redVariant },
  [WineStyle.SmoothRed]: { kind: red, detail: QuizKey.redSmooth, variant: redVariant },
  [WineStyle.CrispWhite]: { kind: white, detail: QuizKey.whiteCrisp, variant: whiteVariant },
  [WineStyle.FruityWhite]: { kind: white, detail: QuizKey.whiteFruity, variant: whiteVariant },
  [WineStyle.RichWhite]: { kind: white, detail: QuizKey.whiteRich, variant: whiteVariant },
  [WineStyle.SweetWhite]: { kind: white, detail: QuizKey.whiteSweet, variant: whiteVariant },
  [WineStyle.Rose]: { kind: rose, detail: rose, variant: roseVariant },
  [WineStyle.Sparkling]: { kind: sparkling, detail: sparkling, variant: sparklingVariant },
  [WineStyle.DessertFortified]: {
    kind: dessertFortified,
    detail: dessertFortified,
    variant: dessertFortifiedVariant,
  },
} as const;

export type RatedStyle = keyof typeof styleQuestions;

export const ratedStyles = Object.keys(styleQuestions) as RatedStyle[];

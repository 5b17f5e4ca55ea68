import type { AdventurePreference, ProfilePreference } from './preferences';
import type { StylePreference, VariantPreference } from './preferences';

export enum QuizType {
  editProfile = 'QuizType.editProfile',
  wineCellaroSignupProfile = 'QuizType.wineCellaroSignupProfile',
  wineCellaroSignupSettings = 'QuizType.wineCellaroSignupSettings',
}

export enum QuizKey {
  expertLevel = 'QuizKey.expertLevel',
  bottlesPerWeek = 'QuizKey.bottlesPerWeek',
  usualSpend = 'QuizKey.usualSpend',
  specialSpend = 'QuizKey.specialSpend',
  adventurous = 'QuizKey.adventurous',
  red = 'QuizKey.red',
  redBig = 'QuizKey.redBig',
  redSmooth = 'QuizKey.redSmooth',
  redFruity = 'QuizKey.redFruity',
  redVariant = 'QuizKey.redVariant',
  rose = 'QuizKey.rose',
  roseVariant = 'QuizKey.roseVariant',
  white = 'QuizKey.white',
  whiteCrisp = 'QuizKey.whiteCrisp',
  whiteFruity = 'QuizKey.whiteFruity',
  whiteRich = 'QuizKey.whiteRich',
  whiteSweet = 'QuizKey.whiteSweet',
  whiteVariant = 'QuizKey.whiteVariant',
  sparkling = 'QuizKey.sparkling',
  sparklingVariant = 'QuizKey.sparklingVariant',
  dessertFortified = 'QuizKey.dessertFortified',
  dessertFortifiedVariant = 'QuizKey.dessertFortifiedVariant',
  profilePoll = 'QuizKey.profilePoll',
  settingsQuizEnd = 'QuizKey.settingsQuizEnd',
}

interface AnswerValues {
  [QuizKey.expertLevel]: ProfilePreference;
  [QuizKey.bottlesPerWeek]: number;
  [QuizKey.usualSpend]: number;
  [QuizKey.specialSpend]: number;
  [QuizKey.adventurous]: AdventurePreference;
  [QuizKey.redVariant]: VariantPreference;
  [QuizKey.roseVariant]: VariantPreference;
  [QuizKey.whiteVariant]: VariantPreference;
  [QuizKey.sparklingVariant]: VariantPreference;
  [QuizKey.dessertFortifiedVariant]: VariantPreference;
  [QuizKey.profilePoll]: string;
  [QuizKey.settingsQuizEnd]: string;
}

/** The type of an answer's `value`, by question. */
export type AnswerValue<K extends QuizKey = QuizKey> = K extends keyof AnswerValues
  ? AnswerValues[K]
  : StylePreference;

export interface QuizAnswer {
  /**
   * Depends on the question: a preference, a number of bottles, a price point's id, the customer's own text, or their
   * settings for a subscription as text (see `settingsText`).
   */
  readonly value: string | number;
  readonly text?: string;
  /** The next question after this answer. Only set if the answer skips the questions in between. */
  readonly nextKey?: QuizKey | undefined;
}

/** One question of a quiz. Words in braces are highlighted in `color`. */
export interface QuizQuestion {
  readonly key: QuizKey;
  /** The position in the quiz, starting at 0. */
  readonly index: number;
  readonly color?: string | undefined;
  /** A small label above the question, in capital letters. */
  readonly sectionLabel?: string | undefined;
  /** A sentence before the question. */
  readonly introduction?: string | undefined;
  /** The question in large letters. Long questions have a `questionText` instead. */
  readonly title?: string | undefined;
  /** The question in smaller letters, instead of `title`. */
  readonly questionText?: string | undefined;
  readonly prompt?: string | undefined;
  /** Explains to the customer why the question is asked. */
  readonly explanation?: string | undefined;
  /** The answers to choose from. Empty for the last question, where the customer writes a text or adjusts settings. */
  readonly answers: readonly QuizAnswer[];
  selectedAnswer?: QuizAnswer | undefined;
  isSkipped?: boolean;
}

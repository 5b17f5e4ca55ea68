import type { ChosenSettings } from '../../model/wine_profile/chosen_settings';
import type { QuizAnswer, QuizQuestion, QuizType } from '../../model/wine_profile/quiz';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads the customer's own profile. */
export class WineProfileEventFetchProfile extends BlocEvent {
  protected readonly _kind = 'fetchProfile';

  /** `refresh` shows that it loads, since what is on the screen has become wrong. */
  constructor(readonly refresh: boolean) {
    super();
  }
}

/** Loads the profile of somebody else. */
export class WineProfileEventFetchCustomer extends BlocEvent {
  protected readonly _kind = 'fetchCustomer';

  constructor(readonly urlString: string) {
    super();
  }
}

/** Loads a few wines of a style. */
export class WineProfileEventFetchExamples extends BlocEvent {
  protected readonly _kind = 'fetchExamples';

  constructor(readonly wineStyle: WineStyle) {
    super();
  }
}

/** Prepares a quiz, with the answers of earlier visits. */
export class WineProfileEventFetchQuiz extends BlocEvent {
  protected readonly _kind = 'fetchQuiz';

  constructor(readonly quizType: QuizType) {
    super();
  }
}

export class WineProfileEventSubmitAnswer extends BlocEvent {
  protected readonly _kind = 'submitAnswer';

  constructor(
    readonly question: QuizQuestion,
    readonly answer: QuizAnswer,
    readonly quizType: QuizType,
  ) {
    super();
  }
}

export class WineProfileEventSkipQuestion extends BlocEvent {
  protected readonly _kind = 'skipQuestion';

  constructor(readonly quizType: QuizType) {
    super();
  }
}

/** The page begins to turn back … */
export class WineProfileEventPreviousQuestionTransitionStarted extends BlocEvent {
  protected readonly _kind = 'previousQuestionTransitionStarted';
}

/** … and has done so: the question that it left goes. */
export class WineProfileEventPreviousQuestionTransitionFinished extends BlocEvent {
  protected readonly _kind = 'previousQuestionTransitionFinished';
}

/** Starts the quiz again, with all that was answered. */
export class WineProfileEventFirstQuestion extends BlocEvent {
  protected readonly _kind = 'firstQuestion';
}

/** The page has done what `nextQuestion` and `nextPage` asked for. */
export class WineProfileEventClearTempState extends BlocEvent {
  protected readonly _kind = 'clearTempState';
}

/** Sent with every letter that the customer writes at the end. */
export class WineProfileEventSavePollAnswer extends BlocEvent {
  protected readonly _kind = 'savePollAnswer';

  constructor(
    readonly answer: string,
    readonly quizType: QuizType,
  ) {
    super();
  }
}

export class WineProfileEventCompleteQuiz extends BlocEvent {
  protected readonly _kind = 'completeQuiz';

  constructor(
    readonly pollQuestion: string | undefined,
    readonly pollAnswer: string,
    readonly quizType: QuizType,
  ) {
    super();
  }
}

/** Loads what the Wine Cellaro subscription offers, to suggest what would suit the customer. */
export class WineProfileEventFetchWineCellaroSettings extends BlocEvent {
  protected readonly _kind = 'fetchWineCellaroSettings';
}

/** The customer wants another case than the one that was suggested. */
export class WineProfileEventAdjustSettings extends BlocEvent {
  protected readonly _kind = 'adjustSettings';

  constructor(readonly settings: ChosenSettings) {
    super();
  }
}

/** Forgets the answers that are kept on the device. */
export class WineProfileEventClearQuizResults extends BlocEvent {
  protected readonly _kind = 'clearQuizResults';

  constructor(readonly quizTypes: readonly QuizType[]) {
    super();
  }
}

export type WineProfileEvent =
  | WineProfileEventFetchProfile
  | WineProfileEventFetchCustomer
  | WineProfileEventFetchExamples
  | WineProfileEventFetchQuiz
  | WineProfileEventSubmitAnswer
  | WineProfileEventSkipQuestion
  | WineProfileEventPreviousQuestionTransitionStarted
  | WineProfileEventPreviousQuestionTransitionFinished
  | WineProfileEventFirstQuestion
  | WineProfileEventClearTempState
  | WineProfileEventSavePollAnswer
  | WineProfileEventCompleteQuiz
  | WineProfileEventFetchWineCellaroSettings
  | WineProfileEventAdjustSettings
  | WineProfileEventClearQuizResults;

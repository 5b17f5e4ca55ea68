import type { ChosenSettings } from '../../model/wine_profile/chosen_settings';
import type { QuizAnswer, QuizQuestion, QuizType } from '../../model/wine_profile/quiz';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { BlocEvent } from '../bloc_event_state_base';

/** Loads the customer's own profile. */
export class WineProfileEventFetchProfile extends BlocEvent {
  protected readonly _kind = 'fetchProfile';

  /**
   * Set `refresh` if the current profile is outdated. The state's `fetchProfile` is then `active` while the new one is
   * loading.
   */
  constructor(readonly refresh: boolean) {
    super();
  }
}

/** Loads another customer's profile. */
export class WineProfileEventFetchCustomer extends BlocEvent {
  protected readonly _kind = 'fetchCustomer';

  constructor(readonly urlString: string) {
    super();
  }
}

/** Loads a few wines of a style, as examples. */
export class WineProfileEventFetchExamples extends BlocEvent {
  protected readonly _kind = 'fetchExamples';

  constructor(readonly wineStyle: WineStyle) {
    super();
  }
}

/** Loads a quiz, with the answers that the customer gave on earlier visits. */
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

/** Sent when the animation back to the previous question starts. */
export class WineProfileEventPreviousQuestionTransitionStarted extends BlocEvent {
  protected readonly _kind = 'previousQuestionTransitionStarted';
}

/** Removes the question from which the customer has gone back. Sent at the end of the animation. */
export class WineProfileEventPreviousQuestionTransitionFinished extends BlocEvent {
  protected readonly _kind = 'previousQuestionTransitionFinished';
}

/** Returns to the first question and keeps the answers. */
export class WineProfileEventFirstQuestion extends BlocEvent {
  protected readonly _kind = 'firstQuestion';
}

/** Resets `nextQuestion` and `nextPage`. Without this, every later state would repeat them. */
export class WineProfileEventClearTempState extends BlocEvent {
  protected readonly _kind = 'clearTempState';
}

/** Stores the text that the customer types at the end of the quiz. Sent on every keystroke. */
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

/** Loads the options of the Wine Cellaro subscription, to suggest the ones that suit the customer. */
export class WineProfileEventFetchWineCellaroSettings extends BlocEvent {
  protected readonly _kind = 'fetchWineCellaroSettings';
}

/** Sent when the customer changes the subscription settings that the app has suggested after the quiz. */
export class WineProfileEventAdjustSettings extends BlocEvent {
  protected readonly _kind = 'adjustSettings';

  constructor(readonly settings: ChosenSettings) {
    super();
  }
}

/** Deletes the quiz answers that are stored on the device. */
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

import type { FlatProfile } from '../model/wine_profile/flat_profile';
import { HttpService } from '../services/http_service';
import { followUp } from '../shared/event_origin';
import { singletonProvider } from '../shared/provider_container';
import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import { EventState } from './event_state';
import {
  WineProfileEventAdjustSettings,
  WineProfileEventClearQuizResults,
  WineProfileEventClearTempState,
  WineProfileEventCompleteQuiz,
  WineProfileEventFetchCustomer,
  WineProfileEventFetchExamples,
  WineProfileEventFetchProfile,
  WineProfileEventFetchQuiz,
  WineProfileEventFetchWineCellaroSettings,
  WineProfileEventFirstQuestion,
  WineProfileEventPreviousQuestionTransitionFinished,
  WineProfileEventPreviousQuestionTransitionStarted,
  WineProfileEventSavePollAnswer,
  WineProfileEventSkipQuestion,
  WineProfileEventSubmitAnswer,
} from './events/bloc_wine_profile_event';
import type { WineProfileEvent } from './events/bloc_wine_profile_event';
import { WineProfileState } from './states/bloc_wine_profile_state';
import type { WineProfileChanges } from './states/bloc_wine_profile_state';
import { CellaroSettings } from './wine_profile/cellaro_settings';
import { ProfileLoader } from './wine_profile/profile_loader';
import { QuizSubmission } from './wine_profile/quiz_submission';
import { QuizNavigation } from './wine_profile/quiz_navigation';

/** The events whose progress is in the state. Each key is the name of the field that contains the progress. */
const operations = {
  fetchProfile: WineProfileEventFetchProfile,
  fetchCustomer: WineProfileEventFetchCustomer,
  fetchQuiz: WineProfileEventFetchQuiz,
  completeQuiz: WineProfileEventCompleteQuiz,
  fetchWineCellaroSettings: WineProfileEventFetchWineCellaroSettings,
};

/**
 * Loads wine profiles, and runs the quizzes about the customer's taste. `instance()` shares the customer's own profile
 * between pages. Each quiz creates its own bloc.
 */
export class WineProfileBloc extends BlocEventStateBase<WineProfileEvent, WineProfileState> {
  static readonly instance = singleton('customer', () => new WineProfileBloc());

  private latestState = new WineProfileState();
  private readonly profileLoader = new ProfileLoader(this);
  private readonly settings = new CellaroSettings(this);
  private readonly navigation = new QuizNavigation(this, this.settings);
  private readonly submission = new QuizSubmission(this, this.navigation, (event) =>
    // Reload the shared profile, even if the quiz was closed: other pages still show the previous one.
    WineProfileBloc.instance().emitEvent(followUp(new WineProfileEventFetchProfile(true), event)),
  );

  constructor() {
    super(new WineProfileState());
  }

  get flatProfile(): FlatProfile | undefined {
    return this.navigation.flatProfile;
  }

  /** Keeps the bloc if the quiz is closed while its results are being saved, so that "Retry" can resend them. */
  override dispose(): void {
    if (!this.submission.isSending) super.dispose();
  }

  protected async *eventHandler(event: WineProfileEvent): AsyncGenerator<WineProfileState> {
    // Merge the changes into the latest state here, so that concurrent handlers don't overwrite each other's values.
    for await (const changes of this.changesBy(event)) yield this.change(changes);
  }

  protected override failureState(event: WineProfileEvent, error: unknown) {
    const operation = Object.entries(operations).find(([, kind]) => event instanceof kind)?.[0];
    // Only show an error for the events in `operations`. If another handler fails, continue with the next question.
    if (operation === undefined) return this.change({ nextQuestion: true });
    const caller = { event, bloc: this };
    HttpService.instance().handleNetworkError(error as Error, undefined, caller);
    return this.change({ [operation]: EventState.failure });
  }

  private change(changes: WineProfileChanges): WineProfileState {
    this.latestState = this.latestState.copyWith(changes);
    return this.latestState;
  }

  private async *changesBy(event: WineProfileEvent): AsyncGenerator<WineProfileChanges> {
    if (event instanceof WineProfileEventFetchProfile) yield* this.profileLoader.fetch(event);
    else if (event instanceof WineProfileEventFetchCustomer) {
      yield* this.profileLoader.fetchCustomer(event);
    } else if (event instanceof WineProfileEventFetchExamples) {
      yield* this.profileLoader.fetchExamples(event);
    } else if (event instanceof WineProfileEventFetchQuiz) yield* this.navigation.begin(event);
    else if (event instanceof WineProfileEventSubmitAnswer) yield* this.navigation.answer(event);
    else if (event instanceof WineProfileEventSkipQuestion) yield* this.navigation.skip(event);
    else if (event instanceof WineProfileEventPreviousQuestionTransitionStarted) {
      yield { progress: this.flatProfile?.quiz?.previousProgress };
    } else if (event instanceof WineProfileEventPreviousQuestionTransitionFinished) {
      this.flatProfile?.quiz?.goBack();
      yield {};
    } else if (event instanceof WineProfileEventFirstQuestion) {
      this.flatProfile?.quiz?.startAgain();
      yield { progress: this.flatProfile?.quiz?.currentProgress };
    } else if (event instanceof WineProfileEventClearTempState) {
      yield { nextPage: false, nextQuestion: false };
    } else if (event instanceof WineProfileEventSavePollAnswer)
      await this.navigation.savePoll(event);
    else if (event instanceof WineProfileEventCompleteQuiz) yield* this.submission.complete(event);
    else if (event instanceof WineProfileEventFetchWineCellaroSettings) {
      yield* this.settings.fetch(event);
    } else if (event instanceof WineProfileEventAdjustSettings)
      yield* this.navigation.adjust(event);
    else if (event instanceof WineProfileEventClearQuizResults) {
      await this.navigation.clearAnswers(event.quizTypes);
    } else event satisfies never;
  }
}

export const wineProfileBlocProvider = singletonProvider(WineProfileBloc.instance);

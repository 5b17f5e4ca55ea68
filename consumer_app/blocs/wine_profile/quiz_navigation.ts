import { settingsText } from '../../model/wine_profile/chosen_settings';
import type { FlatProfile } from '../../model/wine_profile/flat_profile';
import type { Profile } from '../../model/wine_profile/profile';
import { QuizKey, QuizType } from '../../model/wine_profile/quiz';
import { TasteQuiz } from '../../model/wine_profile/taste_quiz';
import { AuthService } from '../../services/auth_service';
import { SavedAnswers } from '../../services/quiz/saved_answers';
import { QuizService } from '../../services/quiz_service';
import { WineProfileService } from '../../services/wine_profile_service';
import type { EventReceiver } from '../bloc_event_state_base';
import { EventState } from '../event_state';
import { WineProfileEventFetchWineCellaroSettings } from '../events/bloc_wine_profile_event';
import type {
  WineProfileEventAdjustSettings,
  WineProfileEventFetchQuiz,
  WineProfileEventSavePollAnswer,
  WineProfileEventSkipQuestion,
  WineProfileEventSubmitAnswer,
} from '../events/bloc_wine_profile_event';
import type { WineProfileChanges } from '../states/bloc_wine_profile_state';
import type { CellaroSettings } from './cellaro_settings';

const { active, failure, success } = EventState;

/** Moves through the questions of a quiz about the customer's taste, and stores every answer on the device. */
export class QuizNavigation {
  /** The customer's wine profile while a quiz is open. Contains the quiz with its answers. */
  flatProfile: FlatProfile | undefined;
  /**
   * The stored answers of the customer who began the quiz. Keep this instance: after another sign-in, `instance()`
   * returns the next customer's answers.
   */
  private readonly savedAnswers = SavedAnswers.instance();

  constructor(
    private readonly bloc: EventReceiver,
    private readonly settings: CellaroSettings,
  ) {}

  async *begin(event: WineProfileEventFetchQuiz): AsyncGenerator<WineProfileChanges> {
    const { bloc } = this;
    const { quizType } = event;
    yield { fetchQuiz: active };
    const firstName = AuthService.instance().customer?.firstName;
    const quiz = new TasteQuiz(QuizService.instance().buildQuizQuestions(quizType, firstName));
    // Load the answers on the device before the profile. If an earlier quiz is still being saved, its answers can move
    // from the device to the profile. In the other order, the app could miss them in both places.
    await this.savedAnswers.load(quizType, quiz.questions.values());
    quiz.resume();
    let profile: Profile | undefined;
    // Load the current profile, unless this is the sign-up quiz about taste: that quiz replaces the whole profile.
    if (quizType !== QuizType.wineCellaroSignupProfile) {
      const response = await WineProfileService.instance().fetchWineProfile({ event, bloc });
      if (!response) {
        yield { fetchQuiz: failure };
        return;
      }
      profile = response.profile;
    }
    const flatProfile = WineProfileService.instance().flattenProfile(profile);
    flatProfile.quiz = quiz;
    this.flatProfile = flatProfile;
    yield { flatProfile, progress: quiz.currentProgress, fetchQuiz: success };
    if (quizType === QuizType.wineCellaroSignupSettings) {
      bloc.emitEvent(new WineProfileEventFetchWineCellaroSettings());
    }
  }

  async *answer(event: WineProfileEventSubmitAnswer): AsyncGenerator<WineProfileChanges> {
    const { answer, question, quizType } = event;
    const quiz = this.flatProfile?.quiz;
    const previousValue = question.selectedAnswer?.value;
    if (!quiz?.answer(question, answer)) return;
    await this.savedAnswers.save(quizType, question);
    if (quizType === QuizType.wineCellaroSignupSettings) {
      const hasChanged = question.key !== QuizKey.adventurous && answer.value !== previousValue;
      if (hasChanged) await this.discardOwnSettings(quiz);
      this.settings.suggest();
    }
    yield { nextQuestion: true, progress: quiz.currentProgress };
  }

  async *adjust({ settings }: WineProfileEventAdjustSettings): AsyncGenerator<WineProfileChanges> {
    const end = this.flatProfile?.quiz?.questions.get(QuizKey.settingsQuizEnd);
    if (!end) return;
    end.selectedAnswer = { value: settingsText(settings) };
    this.settings.suggest();
    yield {};
    await this.savedAnswers.save(QuizType.wineCellaroSignupSettings, end);
  }

  /** Discards the case settings that the customer has adjusted, since a changed answer leads to new suggestions. */
  private async discardOwnSettings({ questions }: TasteQuiz): Promise<void> {
    const end = questions.get(QuizKey.settingsQuizEnd);
    if (!end?.selectedAnswer) return;
    end.selectedAnswer = undefined;
    await this.savedAnswers.clear(QuizType.wineCellaroSignupSettings, [end.key]);
  }

  async *skip({ quizType }: WineProfileEventSkipQuestion): AsyncGenerator<WineProfileChanges> {
    const quiz = this.flatProfile?.quiz;
    const question = quiz?.skip();
    if (question) await this.savedAnswers.save(quizType, question);
    yield { nextQuestion: true, progress: quiz?.currentProgress };
  }

  async savePoll({
    answer,
    quizType,
  }: Pick<WineProfileEventSavePollAnswer, 'answer' | 'quizType'>): Promise<void> {
    const poll = this.flatProfile?.quiz?.questions.get(QuizKey.profilePoll);
    if (!poll) return;
    poll.selectedAnswer = { value: answer };
    await this.savedAnswers.save(quizType, poll);
  }

  async clearAnswers(quizTypes: readonly QuizType[]): Promise<void> {
    for (const quizType of quizTypes) {
      await this.savedAnswers.clear(quizType, QuizService.instance().buildQuizKeys(quizType));
    }
  }
}

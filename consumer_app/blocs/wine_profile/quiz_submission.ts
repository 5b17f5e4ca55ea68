import { Profile } from '../../model/wine_profile/profile';
import { QuizType } from '../../model/wine_profile/quiz';
import { readModifyWrite } from '../../services/http/read_modify_write';
import type { ChangeOutcome } from '../../services/http/changes';
import { PollService } from '../../services/poll_service';
import { gradeText, rebuildProfile } from '../../services/quiz/rebuilt_profile';
import { WineProfileService } from '../../services/wine_profile_service';
import type { Caller, EventReceiver } from '../bloc_event_state_base';
import { EventState } from '../event_state';
import type { WineProfileEventCompleteQuiz } from '../events/bloc_wine_profile_event';
import type { WineProfileChanges } from '../states/bloc_wine_profile_state';
import type { QuizNavigation } from './quiz_navigation';

const { active, failure, success } = EventState;
const { editProfile, wineCellaroSignupSettings } = QuizType;

/** Sends the results of a quiz: first the text that the customer wrote at its end, then the profile. */
export class QuizSubmission {
  isSending = false;
  /** The customer's text, once the back end has accepted it. A retry doesn't send the same text again. */
  private acceptedPollAnswer: string | undefined;

  constructor(
    private readonly bloc: EventReceiver,
    private readonly navigation: QuizNavigation,
    private readonly onStored: (event: WineProfileEventCompleteQuiz) => void,
  ) {}

  async *complete(event: WineProfileEventCompleteQuiz): AsyncGenerator<WineProfileChanges> {
    // Ignore a double tap.
    if (this.isSending) return;
    this.isSending = true;
    try {
      yield { completeQuiz: active };
      const isStored = (await this.sendPoll(event)) && (await this.sendProfile(event));
      yield isStored ? { completeQuiz: success, nextPage: true } : { completeQuiz: failure };
    } finally {
      this.isSending = false;
    }
  }

  private async sendPoll(event: WineProfileEventCompleteQuiz): Promise<boolean> {
    const { pollAnswer, pollQuestion = '', quizType } = event;
    if (quizType === wineCellaroSignupSettings) return true;
    // Store the customer's text on the device, even if it is empty. If sending fails, the quiz reopens at the last
    // question with a stored answer. That must be the question for this text.
    await this.navigation.savePoll({ answer: pollAnswer, quizType });
    if (pollAnswer.trim() === '' || pollAnswer === this.acceptedPollAnswer) return true;
    const caller = { event, bloc: this.bloc };
    const outcome = await PollService.instance().submitPoll(pollAnswer, pollQuestion, caller);
    const isAccepted = outcome === 'done';
    if (isAccepted) this.acceptedPollAnswer = pollAnswer;
    return isAccepted;
  }

  private async sendProfile(event: WineProfileEventCompleteQuiz): Promise<boolean> {
    const { quizType } = event;
    const outcome = await this.saveProfile(quizType, { event, bloc: this.bloc });
    if (outcome !== 'done') return false;
    if (quizType === editProfile) await this.navigation.clearAnswers([quizType]);
    this.onStored(event);
    return true;
  }

  private saveProfile(quizType: QuizType, caller: Caller): Promise<ChangeOutcome> {
    const service = WineProfileService.instance();
    const { flatProfile } = this.navigation;
    if (!flatProfile) throw new Error('There are no quiz answers to submit');
    if (quizType === wineCellaroSignupSettings) {
      const { adventurous, bottlesPerWeek, spendEveryDay } = flatProfile;
      const changes = {
        adventurous,
        bottlesPerWeek: gradeText(bottlesPerWeek),
        spendEveryDay: gradeText(spendEveryDay),
      };
      return service.updateWineProfile(false, changes, caller);
    }
    flatProfile.completeProfileQuiz();
    if (quizType !== editProfile) {
      return service.updateWineProfile(true, rebuildProfile(flatProfile), caller);
    }
    flatProfile.buildSuggestedSettings();
    return readModifyWrite(
      (options) => service.fetchWineProfile(caller, options),
      ({ profile: stored }) => {
        const profile = rebuildProfile(flatProfile, stored ?? new Profile());
        return service.updateWineProfile(true, stored ? profile : withoutNulls(profile), caller);
      },
    );
  }
}

/** Removes the nulls of skipped questions. The back end would store a null as "no preference", not as unknown. */
const withoutNulls = (profile: Profile): Partial<Profile> =>
  JSON.parse(JSON.stringify(profile), (_, value) => value ?? undefined);

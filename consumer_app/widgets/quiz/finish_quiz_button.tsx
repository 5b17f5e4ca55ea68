import { EventState } from '../../blocs/event_state';
import { WineProfileEventCompleteQuiz } from '../../blocs/events/bloc_wine_profile_event';
import type { WineProfileBloc } from '../../blocs/wine_profile_bloc';
import { QuizKey, QuizType } from '../../model/wine_profile/quiz';
import { useBlocState } from '../../shared/bloc_hooks';
import { quizTexts } from '../../strings/uk/quiz_texts';
import { ButtonType } from '../ui_library/buttons/button_enums';
import { CustomButton } from '../ui_library/buttons/custom_button';
import { BottomBar } from '../ui_library/page/bottom_bar';

/** Sends the finished quiz. Stays at the bottom of the screen. */
export function FinishQuizButton({
  bloc,
  quizType,
  pollAnswer,
  isEnding,
}: {
  bloc: WineProfileBloc;
  quizType: QuizType;
  pollAnswer: string;
  isEnding: boolean;
}) {
  const { state } = useBlocState(bloc);
  const isBusy = isEnding || state?.fetchWineCellaroSettings === EventState.active;
  // The page after the settings quiz needs the suggested subscription. Wait until that has loaded.
  const canFinish =
    quizType !== QuizType.wineCellaroSignupSettings ||
    (state?.subscription && bloc.flatProfile?.suggestionFrom(state.subscription));
  const finish = () => {
    const poll = bloc.flatProfile?.quiz?.questions.get(QuizKey.profilePoll);
    bloc.emitEvent(new WineProfileEventCompleteQuiz(poll?.prompt, pollAnswer, quizType));
  };
  return (
    <BottomBar>
      <CustomButton
        type={ButtonType.primary}
        eventName="wine_profile_quiz_complete"
        eventProperties={() => ({ quiz_type: quizType })}
        disabled={!canFinish}
        isBusy={isBusy}
        onPressed={finish}
      >
        {quizTexts.finish[quizType]}
      </CustomButton>
    </BottomBar>
  );
}

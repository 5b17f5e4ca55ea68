import { useRef, useState } from 'react';
import { EventState } from '../../blocs/event_state';
import {
  WineProfileEventClearTempState,
  WineProfileEventFirstQuestion,
  WineProfileEventPreviousQuestionTransitionFinished,
  WineProfileEventPreviousQuestionTransitionStarted,
} from '../../blocs/events/bloc_wine_profile_event';
import type { WineProfileEvent } from '../../blocs/events/bloc_wine_profile_event';
import type { WineProfileBloc } from '../../blocs/wine_profile_bloc';
import type { QuizQuestion } from '../../model/wine_profile/quiz';
import { useBlocEffect, useBlocState } from '../../shared/bloc_hooks';
import { useRouteObserver } from '../navigation/page_context';

/**
 * Returns the current question and the actions that change it. Ignores further actions until the next question has slid
 * in.
 */
export function useQuestionPaging(bloc: WineProfileBloc, onTransition: () => void) {
  const { state } = useBlocState(bloc);
  const questions = state?.flatProfile?.quiz?.activeQuizQuestions ?? [];
  const [currentQuestion, setCurrentQuestion] = useState<QuizQuestion>();
  if (!currentQuestion && questions.length > 0) setCurrentQuestion(questions.at(-1));
  // The last question that has slid in completely. The buttons in the title bar and at the bottom of the page depend on
  // it. If they changed earlier, the second tap of a double tap could press a new button.
  const [settledQuestion, setSettledQuestion] = useState<QuizQuestion>();
  const isInTransition = useRef(false);
  /**
   * The event that takes the bloc back to an earlier question. Emitted when the animation to that question has ended.
   */
  const eventAfterTransition = useRef<WineProfileEvent>(undefined);

  const transitionTo = (question: QuizQuestion | undefined) => {
    // If the question stays the same, no animation runs. Accept the next action immediately.
    if (question === currentQuestion) isInTransition.current = false;
    setCurrentQuestion(question);
    onTransition();
  };
  useBlocEffect(
    bloc,
    ({ flatProfile, nextQuestion }) => {
      if (!nextQuestion) return;
      bloc.emitEvent(new WineProfileEventClearTempState());
      transitionTo(flatProfile?.quiz?.currentQuestion);
    },
    { replay: false },
  );

  // Ignore answers while the quiz is being sent: they would be lost.
  const isSending = state?.completeQuiz === EventState.active;
  const isEnding = useIsEnding(state?.completeQuiz);
  const runUnlessBusy = (action: () => void) => {
    if (isInTransition.current || isSending) return;
    isInTransition.current = true;
    action();
  };
  return {
    currentQuestion,
    settledQuestion,
    isEnding,
    canGoBack: settledQuestion !== undefined && questions.indexOf(settledQuestion) > 0 && !isEnding,
    runUnlessBusy,
    goBack: () =>
      runUnlessBusy(() => {
        eventAfterTransition.current = new WineProfileEventPreviousQuestionTransitionFinished();
        bloc.emitEvent(new WineProfileEventPreviousQuestionTransitionStarted());
        transitionTo(questions.at(-2));
      }),
    startAgain: () =>
      runUnlessBusy(() => {
        eventAfterTransition.current = new WineProfileEventFirstQuestion();
        transitionTo(questions[0]);
      }),
    onTransitionEnd: () => {
      if (eventAfterTransition.current) bloc.emitEvent(eventAfterTransition.current);
      eventAfterTransition.current = undefined;
      isInTransition.current = false;
      setSettledQuestion(currentQuestion);
    },
  };
}

/** True while the finished quiz is being sent. Stays true after a success, until the customer returns to this page. */
function useIsEnding(completeQuiz: EventState | undefined): boolean {
  const [hasReturned, setHasReturned] = useState(false);
  useRouteObserver({ didPopNext: () => setHasReturned(true) });
  if (completeQuiz === EventState.active && hasReturned) setHasReturned(false);
  return (
    completeQuiz === EventState.active || (completeQuiz === EventState.success && !hasReturned)
  );
}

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
export function useQuestionPaging(bloc: WineProfileBloc, onTurn: () => void) {
  const { state } = useBlocState(bloc);
  const path = state?.flatProfile?.quiz?.activeQuizQuestions ?? [];
  const [front, setFront] = useState<QuizQuestion>();
  if (!front && path.length > 0) setFront(path.at(-1));
  // The last question that has slid in completely. The buttons in the title bar and at the bottom of the page depend on
  // it: if they changed earlier, the second tap of a double tap could press a new button.
  const [arrived, setArrived] = useState<QuizQuestion>();
  const isTurning = useRef(false);
  /**
   * Set when the customer goes back to an earlier question. Emitted after the animation, this event removes the
   * questions that follow the earlier one.
   */
  const afterTurn = useRef<WineProfileEvent>(undefined);

  const turnTo = (question: QuizQuestion | undefined) => {
    // The same question stays visible, for example after the last answer. No animation follows, so accept actions again
    // immediately.
    if (question === front) isTurning.current = false;
    setFront(question);
    onTurn();
  };
  useBlocEffect(
    bloc,
    ({ flatProfile, nextQuestion }) => {
      if (!nextQuestion) return;
      bloc.emitEvent(new WineProfileEventClearTempState());
      turnTo(flatProfile?.quiz?.currentQuestion);
    },
    { replay: false },
  );

  // Ignore answers while the quiz is being sent: they would be lost.
  const isSending = state?.completeQuiz === EventState.active;
  const isEnding = useIsEnding(state?.completeQuiz);
  const act = (action: () => void) => {
    if (isTurning.current || isSending) return;
    isTurning.current = true;
    action();
  };
  return {
    front,
    arrived,
    isEnding,
    canGoBack: arrived !== undefined && path.indexOf(arrived) > 0 && !isEnding,
    act,
    goBack: () =>
      act(() => {
        afterTurn.current = new WineProfileEventPreviousQuestionTransitionFinished();
        bloc.emitEvent(new WineProfileEventPreviousQuestionTransitionStarted());
        turnTo(path.at(-2));
      }),
    startAgain: () =>
      act(() => {
        afterTurn.current = new WineProfileEventFirstQuestion();
        turnTo(path[0]);
      }),
    onArrived: () => {
      if (afterTurn.current) bloc.emitEvent(afterTurn.current);
      afterTurn.current = undefined;
      isTurning.current = false;
      setArrived(front);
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
